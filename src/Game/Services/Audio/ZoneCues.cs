namespace Zarvel.Game.Services;

/// <summary>Tells by sound when the player's side wins or loses ground.</summary>
public abstract class ZoneCues : BusComponent
{
    /// <summary>The line can flicker while a zone is fought over.</summary>
    const float SecondsBetween = 2.5f;

    /// <summary>A new round gives everything back to its first owner, which guests hear of a little later.</summary>
    const float SecondsToReset = 1;

    [Inject] readonly GameModeBase _gameMode = null!;
    float _next;

    [Subscribe]
    public void KeepQuiet(RoundEndedEvent e) => _next = float.PositiveInfinity;

    [Subscribe]
    public void SpeakAgain(RoundStartedEvent e) => _next = Time.Now + SecondsToReset;

    protected void CueZone(bool holds)
    {
        if (Time.Now < _next || !_gameMode.RoundInProgress)
            return;

        _next = Time.Now + SecondsBetween;
        Sounds.Cue(nameof(ZoneOwnershipChangedEvent), good: holds);
    }
}
