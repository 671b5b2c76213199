namespace Zarvel.Game.Menus;

/// <summary>Switches pointer and fingers off.</summary>
public sealed class TutorialDisableInputStep : SetterStep
{
    [Inject] InputMultiDisable _inputMultiDisable = null!;

    protected override void Apply() => _inputMultiDisable.Disable(nameof(TutorialDisableInputStep));
}

/// <summary>Takes a <see cref="TutorialDisableInputStep"/> back.</summary>
public sealed class TutorialEnableInputStep : SetterStep
{
    [Inject] InputMultiDisable _inputMultiDisable = null!;

    protected override void Apply() => _inputMultiDisable.Enable(nameof(TutorialDisableInputStep));
}

/// <summary>Waits in real time, with pointer and fingers switched off.</summary>
public sealed class WaitWithDisabledInputTutorialStep : PollStep
{
    public const string RequestId = nameof(WaitWithDisabledInputTutorialStep);

    public float WaitTime = 1;

    [Inject] InputMultiDisable _inputMultiDisable = null!;

    public float Timer { get; private set; }

    public override void ResetStep()
    {
        if (IsActive)
            _inputMultiDisable.Enable(RequestId);
        base.ResetStep();
        Timer = 0;
    }

    protected override void DoStep()
    {
        Timer = 0;
        _inputMultiDisable.Disable(RequestId);
    }

    protected override bool IsMet()
    {
        if ((Timer += Time.RealDelta) < WaitTime)
            return false;

        _inputMultiDisable.Enable(RequestId);
        return true;
    }
}

/// <summary>Holds the game's clock under a name, for no longer than its scene lasts.</summary>
public sealed class TutorialPauseGameStep : SetterStep
{
    public required string _requestIdentifier;

    protected override void Apply() => TimeManager.Pause(_requestIdentifier);

    protected override void DoRelease() => TimeManager.Unpause(_requestIdentifier);
}

/// <summary>Takes a <see cref="TutorialPauseGameStep"/> back.</summary>
public sealed class TutorialUnpauseGameStep : SetterStep
{
    public required string _requestIdentifier;

    protected override void Apply() => TimeManager.Unpause(_requestIdentifier);
}

/// <summary>Sets how fast the game's clock goes.</summary>
public sealed class TutorialTimeScaleStep : SetterStep
{
    public required float _timeScale;

    protected override void Apply() => Time.Scale = _timeScale;
}

/// <summary>Gives the player money for this match.</summary>
public sealed class TutorialAddMoneyStep : SetterStep
{
    public required int _money;

    protected override void Apply() => Post(new AddMoneyEvent(_money, Player.Identity.MappedNetId));
}

/// <summary>Shows the on-screen buttons of one kind and lets them be pressed, or neither.</summary>
public sealed class SetClassicNavigationButtonEnabledTutorialStep : SetterStep
{
    public required ClassicNavigationButtonType _button;
    public required bool _enabled;

    protected override void Apply()
    {
        foreach (var button in Scenes.FindAll<UIClassicNavigationButton>(inactive: false).Where(button => button.ButtonType == _button))
        {
            if (button.Get<Widget>() is { } group)
                (group.Interactable, group.BlocksRays, group.Alpha) = (_enabled, _enabled, _enabled ? 1 : 0);
            else
                Log.Error($"Button {_button} is missing CanvasGroup");
        }
    }
}
