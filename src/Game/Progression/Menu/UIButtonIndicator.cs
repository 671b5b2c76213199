namespace Zarvel.Game.Progression;

/// <summary>A badge on a menu button that counts what is ready to claim behind it.</summary>
public abstract class UIButtonIndicator : Component
{
    public required Widget _indicator;
    public required Label _countText;

    protected abstract int Count { get; }

    protected override void OnStarted() => Refresh();

    protected void Refresh()
    {
        var count = Count;
        _indicator.Active = count > 0;
        _countText.Set(count);
    }
}
