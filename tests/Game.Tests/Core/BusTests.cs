/*
 * Pins down how the event bus delivers, and checks the subscriber classes of the game by
 * reflection. Listeners write their name and the number they got into the shared _heard list, so
 * one joined string shows who heard what, and in which order. The nested classes at the end are
 * samples: some behave well, others carry a deliberate slip that Subscribers.Mistake has to
 * report.
 */
namespace Zarvel.Game.Tests;

public sealed class BusTests : IDisposable
{
    readonly TestApp _test = new();
    readonly List<string> _heard = [];

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData("nothing", "A1 B1 A2 B2", 0)]
    [InlineData("leaves", "A1 B2", 0)]
    [InlineData("invites", "A1 B1 C1 A2 B2 C2", 0)]
    [InlineData("throws", "A1 B1 A2 B2", 1)]
    [InlineData("posts", "A1 A9 B9 B1 A2 B2", 0)]
    public void What_the_first_handler_does_with_the_first_event(string doing, string heard, int errors)
    {
        // A acts while event 1 is still being delivered. If it leaves, B misses that event. If it
        // invites C, C still hears it. If it posts 9, both hear 9 before B gets 1. If it throws, B
        // is served all the same and one error is logged.
        Register(new Listener("A", _heard, self =>
        {
            if (doing == "leaves")
                UnRegister(self);
            if (doing == "invites")
                Register(new Listener("C", _heard));
            if (doing == "posts")
                Post(9);
            if (doing == "throws")
                throw new InvalidOperationException();
        }));
        Register(new Listener("B", _heard));

        Post(1);
        Post(2);
        // This goes out under the type object, so the int handlers must not hear it, and no row
        // lists a 3.
        Post<object>(3);
        _test.Expect(nameof(InvalidOperationException));
        Assert.Equal((heard, errors), (string.Join(' ', _heard), _test.Errors.Count()));
    }

    [Fact]
    public void Overrides_count_once_own_handlers_come_first_and_hidden_ones_never()
    {
        var heir = new Heir(_heard);
        // Registrations are counted: two minus one leaves a single delivery, the next removal ends
        // it, and one more only logs a message.
        Register(heir);
        Register(heir);
        UnRegister(heir);
        Post(1);
        Assert.Equal("own override", string.Join(' ', _heard));

        UnRegister(heir);
        Assert.False(IsObjectRegistered(heir));
        _test.Expect("missing event handlers");
        UnRegister(heir);
        Assert.StartsWith("missing event handlers for an annotated method. Is ", Assert.Single(_test.Logged));
    }

    /// <summary>
    /// When the player becomes ready, 1 and 2 come out in the order they were posted, and 3 goes
    /// straight through. SetPlayerReady(false) drops the held ones, so only 3 arrives.
    /// </summary>
    [Theory]
    [InlineData(true, "A1 A2 A3")]
    [InlineData(false, "A3")]
    public void Held_events_are_released_under_their_own_type_or_dropped(bool ready, string heard)
    {
        Register(new Listener("A", _heard));
        PostWhenPlayerIsReady(1);
        PostWhenPlayerIsReady(2);
        Assert.Empty(_heard);

        SetPlayerReady(ready);
        SetPlayerReady(true);
        PostWhenPlayerIsReady(3);
        Assert.Equal(heard, string.Join(' ', _heard));
    }

    /// <summary>
    /// Mistake gives null for a class in order, and OfType drops those, so any text that remains
    /// fails the test.
    /// </summary>
    [Fact]
    public void Every_handler_of_the_game_can_hear_and_stops_hearing() => Assert.All(
        Subscribers.ClassesIn(typeof(Subscribe).Assembly, typeof(GameSetup).Assembly).Select(Subscribers.Mistake).OfType<string>(),
        Assert.Fail);

    [Theory]
    [InlineData(typeof(Heir), "Heir.Hidden is marked [Subscribe] but is not public")]
    [InlineData(typeof(Listener), "Listener has handlers but never joins the bus")]
    [InlineData(typeof(Ghost), "Ghost.OnDestroyed must call base.OnDestroyed().")]
    public void A_slip_is_told_with_its_remedy(Type subscriber, string told) => Assert.StartsWith(told, Subscribers.Mistake(subscriber));

    /// <summary>
    /// Leaves out the base call on purpose, since the check above expects to be told of it.
    /// </summary>
    sealed class Ghost : BusComponent
    {
        [Subscribe]
        public void OnNumber(int number) => Enabled = number > 0;

        protected override void OnDestroyed() => Enabled = false;
    }

    /// <summary>
    /// onFirst runs after the number is noted and only for 1, so a handler that posts 9 does not
    /// call itself again.
    /// </summary>
    class Listener(string name, List<string> heard, Action<Listener>? onFirst = null)
    {
        protected List<string> Heard => heard;

        [Subscribe]
        public virtual void OnNumber(int number)
        {
            heard.Add(name + number);
            if (number == 1)
                onFirst?.Invoke(this);
        }
    }

    /// <summary>
    /// The override bears no attribute of its own and is heard through the one on the base method.
    /// </summary>
    sealed class Heir(List<string> heard) : Listener("", heard)
    {
        [Subscribe]
        public void Own(int number) => Heard.Add("own");

        public override void OnNumber(int number) => Heard.Add("override");

        [Subscribe]
        internal void Hidden(int number) => Heard.Add("hidden");
    }
}
