namespace Zarvel.Game.Menus;

/// <summary>Waits for a click on any of some buttons.</summary>
public abstract class ClickStep : TutorialStep
{
    List<Button> _listenedTo = [];

    protected sealed override void DoStep()
    {
        StopListening();
        _listenedTo = [.. FindButtons().OfType<Button>()];
        _listenedTo.ForEach(button => button.Clicked += OnClick);
    }

    protected sealed override void DoPassStep() => StopListening();

    protected abstract IEnumerable<Button?> FindButtons();

    void OnClick()
    {
        if (IsActive)
            PassStep();
    }

    void StopListening() => _listenedTo.ForEach(button => button.Clicked -= OnClick);
}

/// <summary>Waits for a click on the given or identified button, or on one of some others.</summary>
public sealed class TutorialWaitForUIButtonStep : ClickStep
{
    public Reference<Button>? _button;
    public Reference<Button>[] _buttons = [];
    public string _targetIdentifier = "";

    protected override IEnumerable<Button?> FindButtons() =>
        [_button?.From(this) ?? TutorialObjectIdentifier.First(_targetIdentifier)?.Button, .. _buttons.Select(button => button.From(this))];
}

/// <summary>Waits for a click on any button that carries one of the identifiers.</summary>
public sealed class TutorialWaitForTutorialButtonStep : ClickStep
{
    public required string[] _buttonIdentifiers;

    protected override IEnumerable<Button?> FindButtons() => _buttonIdentifiers.SelectMany(identifier =>
    {
        var carriers = TutorialObjectIdentifier.All(identifier);
        if (carriers.Count == 0)
            TutorialObjectIdentifier.LogMissing(identifier);
        return carriers.Select(carrier => carrier.Button);
    });
}

/// <summary>Makes the given or identified button listen, or deaf.</summary>
public sealed class TutorialSetButtonEnabledStep : SetterStep
{
    public Reference<Button>? _button;
    public string _targetIdentifier = "";
    public required bool _enabled;

    protected override void Apply() =>
        (_button?.From(this) ?? TutorialObjectIdentifier.First(_targetIdentifier)?.Button)?.Enabled = _enabled;
}

/// <summary>Makes every button deaf.</summary>
public sealed class TutorialDisableAllButtonsStep : SetterStep
{
    public required Reference<ButtonDisableState> _buttonDisableState;

    protected override void Apply() => _buttonDisableState.From(this).DisableButtons();
}

/// <summary>Lets the buttons listen again that a <see cref="TutorialDisableAllButtonsStep"/> has made deaf.</summary>
public sealed class TutorialRestoreButtonsStep : SetterStep
{
    public required Reference<ButtonDisableState> _buttonDisableState;

    protected override void Apply() => _buttonDisableState.From(this).RestoreButtons();
}

/// <summary>Remembers which buttons a tutorial has switched off, so that those which were off before stay so.</summary>
public sealed class ButtonDisableState : Component
{
    readonly List<Button> _disabledButtons = [];

    public void DisableButtons()
    {
        foreach (var button in Scenes.FindAll<Button>().Where(button => button.Enabled))
        {
            button.Enabled = false;
            _disabledButtons.Add(button);
        }
    }

    public void RestoreButtons()
    {
        foreach (var button in _disabledButtons.Where(button => button.Exists()))
            button.Enabled = true;
        _disabledButtons.Clear();
    }
}

/// <summary>Waits for a click on a button with an <see cref="ActionButtonTutorial"/>.</summary>
public sealed class WaitForActionTutorialStep : EventStep<ActionTutorialsReqeustEvent>;

/// <summary>Makes the button that it sits on answer a <see cref="WaitForActionTutorialStep"/>.</summary>
public sealed class ActionButtonTutorial : Component
{
    protected override void OnCreated()
    {
        var button = Get<Button>();
        Log.Info($"ActionButtonTutorial -> {button}");
        button?.Clicked += () => Post(new ActionTutorialsReqeustEvent());
    }
}
