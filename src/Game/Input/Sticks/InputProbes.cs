namespace Zarvel.Game.Input;

// Parts that a developer puts on the HUD for a while, to try a stick.

/// <summary>Shows, on the label that it sits on, whatever a developer last wrote to <see cref="Magnitude"/>.</summary>
public sealed class UIMagnitudeDisplay : Component, IFrameStep
{
    public static float Magnitude
    {
        get => App.Current.One<Reading>().Value;
        set => App.Current.One<Reading>().Value = value;
    }

    public void FrameStep() => SceneObject.Need<Label>().Set($"Magnitude: {Magnitude}");

    sealed class Reading
    {
        public float Value { get; set; }
    }
}

/// <summary>Names the stick that is being tried.</summary>
public sealed class DebugJoystickInput : Component
{
    public string JoystickId { get; init; } = "movement";
}

/// <summary>Holds a make-believe finger.</summary>
public sealed class DebugInput : Component
{
    public bool TouchDown { get; set; }
    public Finger Finger { get; } = new();
}
