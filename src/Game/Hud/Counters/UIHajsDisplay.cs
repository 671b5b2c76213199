namespace Zarvel.Game.Hud;

/// <summary>The local player's money in this match.</summary>
public sealed class UIHajsDisplay : UICounter
{
    public required Label _hajsText;

    public int PreviousHajs
    {
        get => Shown;
        set => Shown = value;
    }

    [Subscribe]
    public void OnLocalMoneyUpdated(LocalMoneyUpdatedEvent e) => CountTo(e.Money);

    protected override void Write(scoped ReadOnlySpan<char> digits) => _hajsText.Set($"${digits}");
}
