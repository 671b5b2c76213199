namespace Zarvel.Game.Hud;

/// <summary>Says after a round why it is over, where the scores do not.</summary>
public sealed class UIRoundEndReason : BusComponent
{
    public required Widget _timeUp, _blueEliminated, _redEliminated;

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        _timeUp.Active = e.RoundEndReason == RoundEndReason.TimeEnd;
        if (e.RoundEndReason == RoundEndReason.WholeTeamEliminated)
            LocalSide.Pick((Ownership)e.WinnerTeamId, _redEliminated, _blueEliminated, _timeUp).Active = true;
    }

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => _timeUp.Active = _blueEliminated.Active = _redEliminated.Active = false;
}
