/*
 * Shows the rules panel when the game phase becomes Introduction and hides it at any other phase.
 * A fake match gets only its own rules widget. A real one gets the score to reach and the time
 * limit, and a league match also its league's name and progress.
 */
namespace Zarvel.Game.Hud;

/// <summary>What it takes to win, shown during the introduction.</summary>
public sealed class UIMatchRules : BusComponent
{
    public required Widget _content, _fakeGameRules, _leagueRules, _missions;
    public required Label _matchTypeText, _pointsText, _timeText;
    public required UIImageListProgress _imageListProgress;
    [Inject] GameLaunchSettings? _gameLaunchSettings = null;
    [Inject] LeagueAndTournamentNamesSO _leagueAndTournamentNamesSo = null!;
    [Inject] GameModeBase _gameModeBase = null!;

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        if (e.GamePhase == GamePhase.Introduction)
            Show();
        else
            _content.Active = false;
    }

    public void Show()
    {
        var fake = _gameLaunchSettings is { MatchMetadata.FakeGame: true };
        _content.Active = true;
        (_fakeGameRules.Active, _leagueRules.Active, _missions.Active) = (fake, !fake, !fake);
        if (fake)
            return;

        _pointsText.Set(_gameModeBase.GameModeSettings.MaxScore);
        // The division by 60 turns seconds into minutes, so a GameTime of 300 is shown as 5.
        _timeText.Set(Maths.RoundToInt(_gameModeBase.GameModeSettings.GameTime / 60f));
        // Cleared first, so that outside a league no name is left from an earlier showing.
        _matchTypeText.Text = "";
        if (MatchmakingSettings.Instance is not { MatchmakingType: MatchmakingType.League } request)
            return;

        var league = request.GetSubLeagueIdentifier();
        _matchTypeText.Text = _leagueAndTournamentNamesSo.Get(league.LeagueType);
        // The index is raised by one, so sub-league index 0 already sets a progress of 1.
        _imageListProgress.SetProgress(league.SubLeagueIndex + 1);
    }

    protected override void OnCreated()
    {
        _missions.Active = false;
        base.OnCreated();
    }
}
