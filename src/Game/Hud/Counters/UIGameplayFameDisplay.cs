namespace Zarvel.Game.Hud;

/// <summary>The fame that the local player has earned in this match.</summary>
public sealed class UIGameplayFameDisplay : UICounter
{
    public required Label _fame;

    public int PreviousFame
    {
        get => Shown;
        set => Shown = value;
    }

    [Subscribe]
    public void OnLocalPlayerFameUpdated(LocalPlayerFameUpdatedEvent e) => CountTo(e.CurrentFame);

    protected override void Write(scoped ReadOnlySpan<char> digits) => _fame.Set($"<sprite=\"thumbUp\" index=0> {digits}");

    protected override void OnCreated()
    {
        Shown = 0;
        base.OnCreated();
    }
}
