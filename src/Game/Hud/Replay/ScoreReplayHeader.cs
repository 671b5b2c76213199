/*
 * Sets the banners and both scores at once, then swells one side's label and changes its number
 * while it is large. Teams come in already seen from the local side.
 */
namespace Zarvel.Game.Hud;

/// <summary>Over the replay: who took the round, and the points. Team 1 means the local side here.</summary>
public sealed class ScoreReplayHeader : Component
{
    const float SwollenScale = 4;

    public required Widget _blueTeamWon, _redTeamWon, _blueTeamEliminated, _redTeamEliminated;
    public required Label _blueTeamScore, _redTeamScore;
    Tween? _changeScoreSequence;

    /// <summary>An elimination names the side that lost.</summary>
    public void SetWinnerTeam(int teamId, bool eliminated)
    {
        (_blueTeamWon.Active, _redTeamWon.Active) = (teamId == 1 && !eliminated, teamId == 2 && !eliminated);
        (_blueTeamEliminated.Active, _redTeamEliminated.Active) = (teamId == 2 && eliminated, teamId == 1 && eliminated);
    }

    public void SetScore(int bluePoints, int redPoints)
    {
        Log.Info($"ScoreReplayHeader -> bluePoints {bluePoints} || {redPoints}");
        _blueTeamScore.Set(bluePoints);
        _redTeamScore.Set(redPoints);
    }

    public void AnimateScoreChange(int team, int score)
    {
        // Stopped before the team is looked at, so a call for neither side also keeps an earlier
        // sequence from writing its number.
        _changeScoreSequence?.Kill();
        if (team switch { 1 => _blueTeamScore, 2 => _redTeamScore, _ => null } is not { } text)
            return;

        // The number changes after 0.7 seconds, at full size, and the label is back to normal
        // after 1.45.
        _changeScoreSequence = Tween.Sequence(this)
            .Append(text.ScaleTo(SwollenScale, 0.5f).With(Ease.OutSine))
            .Wait(0.2f)
            .Call(() => text.Set(score))
            .Wait(0.5f)
            .Append(text.ScaleTo(1, 0.25f).With(Ease.InSine))
            .OnEnded(() => _changeScoreSequence = null);
    }
}
