/*
 * Collects players as their team ids arrive and hands each to the row of his side. That waits
 * until the local player has a team or is a spectator, because own and other side cannot be told
 * apart before. Separately, it keeps exactly one of the two timer panels on, set at the start, at
 * a round's start and end, and at a reset.
 */
namespace Zarvel.Game.Hud;

/// <summary>Gives every player a portrait on his side, and swaps the clocks for the overtime sign.</summary>
public sealed class UIHud : BusComponent
{
    /// <summary>The local player's side, whichever team that is.</summary>
    public required UITeamAvatars _team1Avatars;

    public required UITeamAvatars _team2Avatars;
    public required Widget _timerPanel;
    public required Widget _overTimerPanel;
    /// <summary>
    /// A player is added again at each change of his team id; the rows ignore those they already
    /// know.
    /// </summary>
    readonly List<PlayerTeamController> _players = [];
    [Inject] GameModeBase _gameMode = null!;
    bool _knowsSide;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        _knowsSide = true;
        RefreshUIPlayers();
    }

    [Subscribe]
    public void OnLocalPlayerSetAsSpectator(LocalPlayerSetAsSpectatorEvent e)
    {
        _knowsSide = true;
        RefreshUIPlayers();
    }

    [Subscribe]
    public void OnPlayerTeamIdUpdated(PlayerTeamIdUpdatedEvent e)
    {
        // Players who have left are dropped here, so the list does not keep them for good.
        _players.RemoveAll(player => !player.Exists());
        _players.Add(e.PlayerTeamController);
        RefreshUIPlayers();
    }

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => SetTimerView(e.OverTime);

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => SetTimerView(e.OverTime);

    // The next game is introduced before its first round.
    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => SetTimerView(overTime: false);

    public void SetTimerView(bool overTime) => (_timerPanel.Active, _overTimerPanel.Active) = (!overTime, overTime);

    public void RefreshUIPlayers()
    {
        if (!_knowsSide)
            return;

        // A player on neither side gets null from Pick and is passed over.
        foreach (var player in _players.Where(player => player.Exists()))
            LocalSide.Pick<UITeamAvatars?>(player.Team, _team1Avatars, _team2Avatars, null)?.TryToAddUIPlayer(player);
    }

    /// <summary>
    /// Read from the mode itself, so that a HUD that starts during overtime is right without
    /// waiting for an event.
    /// </summary>
    protected override void OnStarted() => SetTimerView(_gameMode.OverTimer);
}
