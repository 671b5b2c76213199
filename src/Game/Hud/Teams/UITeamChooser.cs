/*
 * Lists the names in both teams and turns clicks into requests: UITeam posts one to join, the
 * chooser one to watch. A click hides nothing by itself; the content goes when an event confirms
 * that the local player has a team or is a spectator. The names are refreshed whenever a player
 * joins the game.
 */
namespace Zarvel.Game.Hud;

/// <summary>Lets a newcomer pick his team or watch, and goes for good once he has.</summary>
public sealed class UITeamChooser : BusComponent
{
    public required UITeam _blueTeam, _redTeam;
    public required Button _spectateButton;
    public required Widget _content;

    [Inject] TeamManager _teamManager = null!;

    [Subscribe]
    public void OnPlayerJoinedGame(PlayerJoinedGameEvent e) => UpdateTeams();

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => _content.Active = false;

    [Subscribe]
    public void OnLocalPlayerSetAsSpectator(LocalPlayerSetAsSpectatorEvent e) => _content.Active = false;

    public static void OnSpectateClick() => Post(new SpectateRequestEvent());

    /// <summary>
    /// Blue is Team1 here whoever looks, since a newcomer has no side of his own yet.
    /// </summary>
    public void UpdateTeams()
    {
        _blueTeam.SetTeams(_teamManager.Players.Values.Where(player => player.Team == Ownership.Team1));
        _redTeam.SetTeams(_teamManager.Players.Values.Where(player => player.Team == Ownership.Team2));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _spectateButton.Clicked += OnSpectateClick;
    }
}

/// <summary>The names in one team, and a button to join it while it has room.</summary>
public sealed class UITeam : Component
{
    public required Button _button;
    public required IReadOnlyList<UiTeamPLayer> players;
    public required int TeamId;
    /// <summary>
    /// With 3, the button shows at two names and goes at the third.
    /// </summary>
    public int _maxPlayers = 3;

    public void JoinTeam() => Post(new JoinTeamRequestEvent(TeamId));

    public void SetTeams(IEnumerable<PlayerTeamController> teamPlayers) => UpdateTeamList([.. teamPlayers.Select(player => player.Name)]);

    public void UpdateTeamList(IReadOnlyList<string> playerNames)
    {
        // The rows are fixed, so with two names the third row is hidden and blanked. Names beyond
        // the last row are not shown, but still count towards the limit below.
        foreach (var (index, row) in players.Index())
        {
            row.SceneObject.Active = index < playerNames.Count;
            row.SetName(playerNames.ElementAtOrDefault(index) ?? "");
        }

        _button.Active = playerNames.Count < _maxPlayers;
    }

    protected override void OnCreated() => _button.Clicked += JoinTeam;
}

/// <summary>One name in a team's list.</summary>
public sealed class UiTeamPLayer : Component
{
    public required Label _playerName;

    public void SetName(string name) => _playerName.Set($"{name}");
}
