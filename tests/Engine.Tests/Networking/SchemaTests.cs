namespace Zarvel.Engine.Tests;

public sealed class SchemaTests
{
    [Theory]
    [InlineData(typeof(Probe), null)]
    [InlineData(typeof(CapturesItsArgument), null)]
    [InlineData(typeof(PlainSetter), "Set(ref field, value)")]
    [InlineData(typeof(WrongHook), "(Int32 old, Int32 now)")]
    [InlineData(typeof(NoWireForm), "Uri has no wire form")]
    [InlineData(typeof(SwappedArguments), "if (Sent(a, b)) return;")]
    [InlineData(typeof(LostTarget), "if (Sent(a, to: target)) return;")]
    [InlineData(typeof(Unmarked), "mark it [Command]")]
    public void Mistakes_are_named_with_their_cure(Type component, string? advice)
    {
        if (advice is null)
            Assert.Null(NetworkSchemas.Mistake(component));
        else
            Assert.Contains(advice, NetworkSchemas.Mistake(component));
    }

    [Fact]
    public void Change_bits_start_again_below_a_base_without_variables()
    {
        using var peers = new Peers();
        var template = new Template("Limited", () => new SceneObject { new Limited() });
        var limited = peers.Host.Do(() => NetworkManager.Spawn(template).Need<Limited>());
        var delta = new WireWriter();

        peers.Host.Do(() => limited.Available = false);
        limited.Save(delta, full: false);

        Assert.Equal("0100000000000000" + "0000803F" + "0100000000000000" + "00", Convert.ToHexString(delta.Written.Span));
    }

    class Timed : NetworkComponent
    {
        [Synced] public float Timer { get; set => Set(ref field, value); } = 1;
    }

    class Between : Timed;

    sealed class Limited : Between
    {
        [Synced] public bool Available { get; set => Set(ref field, value); } = true;
    }

    sealed class CapturesItsArgument : NetworkComponent
    {
        [Command]
        public void Do(string name)
        {
            if (Sent(name))
                return;
            Log.Guard(() => SceneObject.Name = name);
        }
    }

    sealed class PlainSetter : NetworkComponent
    {
        [Synced] public int Value { get; set; }
    }

    sealed class WrongHook : NetworkComponent
    {
        [Synced(nameof(ToString))] public int Value { get; set => Set(ref field, value); }
    }

    sealed class NoWireForm : NetworkComponent
    {
        [Synced] public Uri? Value { get; set => Set(ref field, value); }
    }

    sealed class SwappedArguments : NetworkComponent
    {
        [ToAll] public void Do(int a, int b) => Sent(b, a);
    }

    sealed class LostTarget : NetworkComponent
    {
        [ToOne] public void Do(Connection? target, int a) => Sent(a);
    }

    sealed class Unmarked : NetworkComponent
    {
        public void Do() => Sent();
    }
}
