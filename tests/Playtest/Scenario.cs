namespace Zarvel.Playtest;

/// <summary>One way of playing the game without a person. Each class derived from it is found by itself and listed.</summary>
abstract class Scenario
{
    /// <summary>What it is called on the command line.</summary>
    public abstract string Name { get; }

    /// <summary>One line for the list, with the options of its own.</summary>
    public abstract string Summary { get; }

    public static IEnumerable<Scenario> All => typeof(Scenario).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Scenario)) && !type.IsAbstract)
        .Select(type => (Scenario)Activator.CreateInstance(type)!)
        .OrderBy(scenario => scenario.Name);

    /// <summary>Plays to the end. Throwing, a failed <see cref="Trial.Expect"/> or a logged error fails the run.</summary>
    public abstract void Play(Trial trial);
}
