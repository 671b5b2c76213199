namespace Zarvel.Content;

/// <summary>What one game mode adds to the scene of a match. Every call makes new objects.</summary>
public abstract record ModeParts
{
    /// <summary>The mode that every arena has.</summary>
    public const string Usual = "Yard";

    /// <summary>By the names under which an arena's file lists its scenes, and the command line asks for them.</summary>
    static readonly Dictionary<string, Func<ModeParts>> ByName = new()
    {
        [Usual] = () => new YardParts(),
        ["Ball"] = () => new BallParts(),
        ["Territory"] = () => new TerritoryParts(),
        ["LimitedZone"] = () => new LimitedZoneParts(),
        ["Domination"] = () => new DominationParts(),
    };

    public static IEnumerable<string> Names => ByName.Keys;

    public static ModeParts Named(string name) => ByName.TryGetValue(name, out var make)
        ? make()
        : throw new DataException("arenas/*.json", "Scenes", $"there is no mode \"{name}\", only {string.Join(", ", Names)}.");

    /// <summary>Practice is reported to no league and counts for no mission.</summary>
    public virtual bool IsPractice => false;

    /// <summary>Beside those of every match.</summary>
    public abstract IEnumerable<Installer> Installers();

    /// <summary>The mode's component, with the zones and spawn points that it is played over.</summary>
    public abstract SceneObject Rules(Arena arena);

    /// <summary>What tells bots where to go.</summary>
    public abstract IEnumerable<Component> BotGuides();

    /// <summary>What shows the state of the game in the arena itself.</summary>
    public abstract SceneObject Fixtures(Arena arena);

    /// <summary>The card that tells the rules before the first round.</summary>
    public abstract Widget Briefing();

    /// <summary>The HUD's signs over the places that the player should go to.</summary>
    public abstract Widget Goals();

    /// <summary>The top of the HUD.</summary>
    public abstract Widget Score();

    /// <summary>What the HUD shows between a round's end and the next one.</summary>
    public abstract Widget RoundEnd();

    /// <summary>Shown in its place after a round that somebody has won.</summary>
    public virtual Widget? Replay(Arena arena) => null;

    /// <summary>Shown in its place in the break after a round whose time ran out.</summary>
    public virtual Widget? RoundSummary() => null;
}
