namespace Zarvel.Game.Menus;

/// <summary>The dialogue in which the player writes his name.</summary>
public sealed class ChangeNameActivity : Component, IFrameStep, IActivityFadeEvents
{
    public const string Path = "UI/Activities/ChangeNameActivity";
    public const int MaxNameLength = 30;

    public required Button _okButton;
    public required TextInput _nameInputField;

    [Inject] Activity _activity = null!;
    [Inject] UserRepresentation _userRepresentation = null!;

    /// <summary>Whether the dialogue calls a touch screen's keyboard, which covers half of it. Real keys are always heard.</summary>
    public bool ActivateInputField { get; set; } = true;

    bool IsValid => !string.IsNullOrWhiteSpace(_nameInputField.Value) && _nameInputField.Value.Length <= MaxNameLength;

    protected override void OnStarted()
    {
        _nameInputField.Value = _userRepresentation.User.UserName ?? "";
        _nameInputField.Ended += OnEditEnded;
        _okButton.Clicked += OnOkClick;
        if (NavigationManager.IsPhysical)
            _nameInputField.SelectAll();
    }

    public void FrameStep() => _okButton.Interactable = IsValid;

    public void OnFadeInComplete()
    {
        if (ActivateInputField && !NavigationManager.IsPhysical)
            _nameInputField.SelectAll();
    }

    public void OnFadedOutComplete()
    {
    }

    void OnEditEnded(string name)
    {
        // There is nothing to do with a name that is refused but to type on.
        if (!IsValid)
            _nameInputField.Focus();
    }

    void OnOkClick()
    {
        if (!IsValid)
            return;

        var changed = _nameInputField.Value != _userRepresentation.User.UserName;
        _userRepresentation.UpdateName(_nameInputField.Value);
        if (changed)
            Analytics.Event(AnalyticsEvent.PlayerNameChange);
        _activity.Finish();
    }
}
