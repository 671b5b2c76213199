namespace Zarvel.Game.Hud;

/// <summary>At a round's end: the points of both sides, and which of them has just scored.</summary>
public sealed class UIEndRoundScore : BusComponent
{
    public required Label _blueTeamScore, _redTeamScore;
    public required Widget _overTime, _blueTeamMessage, _redTeamMessage;

    /// <summary>Shown when there is none of the other three things to say.</summary>
    public Widget? _timeUpMessage;

    YardModePointsManager _yardBrawlGameMode = null!;
    int _lastBlueTeamScore;
    int _lastRedTeamScore;

    (int Blue, int Red) Points => LocalSide.Sort(_yardBrawlGameMode.Team1Points, _yardBrawlGameMode.Team2Points);

    /// <summary>The points that were scored before the player came are no news.</summary>
    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => (_lastBlueTeamScore, _lastRedTeamScore) = Points;

    [Subscribe]
    public void OnLocalPlayerSetAsSpectator(LocalPlayerSetAsSpectatorEvent e) => (_lastBlueTeamScore, _lastRedTeamScore) = Points;

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        var (blue, red) = Points;
        var (blueRose, redRose) = (blue > _lastBlueTeamScore, red > _lastRedTeamScore);
        (_lastBlueTeamScore, _lastRedTeamScore) = (blue, red);
        _blueTeamMessage.Active = blueRose && !redRose;
        _redTeamMessage.Active = redRose;
        _overTime.Active = !blueRose && !redRose && e.NextRoundIsOvertime;
        _timeUpMessage?.Active = !blueRose && !redRose && !e.NextRoundIsOvertime;
        SetScore(blue, red);
    }

    public void SetScore(int bluePoints, int redPoints)
    {
        _blueTeamScore.Set(bluePoints);
        _redTeamScore.Set(redPoints);
    }

    protected override void OnCreated()
    {
        _yardBrawlGameMode = Scenes.Find<YardModePointsManager>()!;
        base.OnCreated();
    }
}
