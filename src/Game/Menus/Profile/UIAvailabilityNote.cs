namespace Zarvel.Game.Menus;

/// <summary>While the button that it sits on cannot be pressed, dims its parts and says why.</summary>
public sealed class UIAvailabilityNote : Component, ILateStep
{
    const float DimAlpha = 0.5f;

    public required Label _note;
    public required string _unavailableText;
    public required Widget[] _dimmed;

    Button _button = null!;
    string _availableText = "";
    bool _available = true;

    protected override void OnCreated() => (_button, _availableText) = (SceneObject.Need<Button>(), _note.Text);

    public void LateStep()
    {
        if (_button.Interactable == _available)
            return;

        _available = _button.Interactable;
        _note.Text = _available ? _availableText : _unavailableText;
        foreach (var part in _dimmed)
            part.Alpha = _available ? 1 : DimAlpha;
    }
}
