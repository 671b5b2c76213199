using System.Reflection;
using System.Text.Json;

namespace Zarvel.Game.Tests;

/// <summary>One row of a table of steps: a step made from data, what must not pass it, what must, and what holds afterwards.</summary>
/// <param name="Settings">Its keys in the data, with ' for ".</param>
public sealed record StepTrial(Type Step, string Settings = "")
{
    public Action? Given { get; init; }
    public Action? NotOn { get; init; }

    /// <summary>None: it passes unaided.</summary>
    public Action? On { get; init; }

    public Func<bool>? Then { get; init; }

    public static StepTrial Of<T>(string settings = "", Func<bool>? then = null) where T : TutorialStep =>
        new(typeof(T), settings) { Then = then };

    /// <summary>A new component from data, injected and awake in a scene.</summary>
    public static T Make<T>(Type type, string settings, Scene scene) where T : Component
    {
        var json = $"{{ 'Asset': '{type.Name}'{(settings == "" ? "" : ", ")}{settings} }}".Replace('\'', '"');
        var made = Values.Make<T>(JsonElement.Parse(json), "test", type.Name);
        scene.Context.Inject(made);
        return scene.Add(made);
    }

    /// <summary>For the switches that their owners keep to themselves.</summary>
    public static object? Private(object owner, string field)
    {
        for (var type = owner.GetType(); ; type = type.BaseType!)
        {
            if (type.GetField(field, BindingFlags.Instance | BindingFlags.NonPublic) is { } found)
                return found.GetValue(owner);
        }
    }

    /// <summary>In the order of the table, since a row may build on the one before.</summary>
    public static void TryAll(StepTrial[] table, TestApp app, Scene scene)
    {
        string[] faults = [.. table.Select(row => row.Fault(app, scene)).OfType<string>()];
        Assert.True(faults is [], string.Join('\n', faults));
    }

    string? Fault(TestApp app, Scene scene)
    {
        Given?.Invoke();
        var step = Make<TutorialStep>(Step, Settings, scene);
        var passes = 0;
        step.OnStepPassedEvent += () => passes++;
        step.StartStep();
        NotOn?.Invoke();
        if (NotOn is not null)
        {
            // Whoever begins anew in the middle starts from nothing.
            step.ResetStep();
            step.StartStep();
            NotOn();
        }

        app.Step(3);
        if (On is not null && passes > 0)
            return $"{Step.Name} {Settings}: passed too early";

        On?.Invoke();
        app.Step(3);
        return passes != 1 ? $"{Step.Name} {Settings}: passed {passes} times"
            : Then?.Invoke() == false ? $"{Step.Name} {Settings}: did not have its effect"
            : null;
    }
}
