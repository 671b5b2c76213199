namespace Zarvel.Game.Menus;

/// <summary>Waits until somebody changes the side on which he leans out.</summary>
public sealed class ChangeShoulderTutorialStep : EventStep<LeanOutDirectionChangedEvent>;

/// <summary>Says whether the fighter may change that side.</summary>
public sealed class SetChangingShoulderEnabledTutorialStep : SetterStep
{
    public required bool _enabled;

    protected override void Apply() => OfPlayer<PlayerStance>().SetChangeShoulderEnabled(_enabled);
}

/// <summary>Waits until the player leans out so far, or is back so far.</summary>
public sealed class TutorialLeanOutDetectLeanOutValueStep : EventStep<SetDragLeanOutEvent>
{
    public required ValueDirection direction;
    public required float _leanOutValue;

    public enum ValueDirection { Above, Below }

    public float CurrentLeanOut { get; private set; }

    protected override bool Fits(SetDragLeanOutEvent e)
    {
        CurrentLeanOut = e.LeanOut;
        return direction == ValueDirection.Above ? CurrentLeanOut >= _leanOutValue : CurrentLeanOut <= _leanOutValue;
    }
}

/// <summary>Caps how far a drag leans out, or lifts the cap.</summary>
public sealed class TutorialLeanOutSetLeanOutValueStep : SetterStep
{
    public required bool Activate;
    public float _leanOutValue;

    protected override void Apply() => InScene<UIShootingInputPanel>().SetMaxLeanOut(_leanOutValue, Activate);
}
