namespace Zarvel.Game.Hud;

/// <summary>A message that is there during overtime.</summary>
public sealed class UIHudMesseges : BusComponent
{
    const float FadeSeconds = 2;

    public required Label _messege;
    public Ease _ease;

    [Subscribe]
    public void OnOverTimeUpdated(OverTimeUpdatedEvent e)
    {
        if (!e.OverTimeStatus)
            Tween.Kill(_messege);
        _messege.Active = e.OverTimeStatus;
    }

    /// <summary>Lets the message fade away; it keeps the words that it has.</summary>
    public void ShowMessege(string text)
    {
        Tween.Kill(_messege);
        _messege.OpacityTo(0, FadeSeconds).With(_ease);
    }
}
