namespace Zarvel.Playtest;

/// <summary>
/// One thing that the player of a career looks after between matches, by the real buttons. Each class derived from it is found by
/// itself, and one instance lives through all the days.
/// </summary>
abstract class Errand
{
    /// <summary>Lower ones come first: what earns is below 50, what spends above.</summary>
    public abstract int Order { get; }

    public static Errand[] All() =>
    [
        .. typeof(Errand).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Errand)) && !type.IsAbstract)
            .Select(type => (Errand)Activator.CreateInstance(type)!)
            .OrderBy(errand => errand.Order),
    ];

    /// <summary>How much he has won through it of the kind that one shows around.</summary>
    public virtual (string Kind, int Count) Treasures => ("", 0);

    /// <summary>The program has been started anew and has not stepped yet: the place to listen to its services.</summary>
    public virtual void Begin(CareerDay day)
    {
    }

    /// <summary>Deals with something that has come up by itself between the player and the menu, and tells whether there was any.</summary>
    public virtual bool Answer(CareerDay day) => false;

    /// <summary>Does all that waits, from the usable menu, and books what that pays and costs. The way back may be left out.</summary>
    public virtual void Run(CareerDay day)
    {
    }

    /// <summary>May start the day's match of that index in place of the league's Play button, and tells whether it did.</summary>
    public virtual bool StartMatch(CareerDay day, int index) => false;

    /// <summary>The matches for which he stays longer today.</summary>
    public virtual int ExtraMatches => 0;

    /// <summary>The fighting of a match begins: the place to check that what was unlocked is there.</summary>
    public virtual void CheckMatch(CareerDay day)
    {
    }

    /// <summary>At the end of each day: sets its figures, and checks its pace.</summary>
    public virtual void Report(CareerDay day)
    {
    }
}
