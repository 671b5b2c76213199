namespace Zarvel.Game.Progression;

/// <summary>One group in the armory's bar: a button that leads there, or a mark in its place while the player is there.</summary>
public sealed class ArmoryUIButton : Component
{
    public required Armory _armory;
    public required Button _button;

    /// <summary>Shown only in this group: its mark in the bar, its title, the tags of its items.</summary>
    public required Widget[] _whileCurrent;

    /// <summary>Tells that something in the group waits for a claim or an upgrade.</summary>
    public required Widget _waitingMark;

    public event Action<ArmoryUIButton>? OnClickEvent;

    public Armory Armory => _armory;

    public void SetCurrent(bool current)
    {
        _button.Active = !current;
        foreach (var widget in _whileCurrent)
            widget.Active = current;
    }

    protected override void OnCreated() => _button.Clicked += () => OnClickEvent?.Invoke(this);
}
