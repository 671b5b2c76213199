namespace Zarvel.Game.Match;

/// <summary>One team's fighters, in the order of their joining. Only the server fills it.</summary>
public sealed class Team(int teamId)
{
    readonly List<PlayerTeamController> _players = [];

    public int TeamId => teamId;

    public IReadOnlyList<PlayerTeamController> Players => _players;

    public int TeamCount => _players.Count;

    public int AliveTeamCount
    {
        get
        {
            var alive = 0;
            foreach (var player in _players)
                alive += player.Vitals.IsAlive ? 1 : 0;
            return alive;
        }
    }

    /// <summary>A user who reconnects takes the place of his old fighter.</summary>
    public void RegisterPlayer(PlayerTeamController player)
    {
        var userId = player.Identity.UserIdentity?.Id;
        if (userId is not null && _players.Find(member => member.Identity.UserIdentity?.Id == userId) is { } former)
            _players.Remove(former);

        if (_players.Contains(player))
            Log.Info($"Player {player.SceneObject.Name} is already Registerd to team {teamId}");
        else
            _players.Add(player);
    }

    public bool Remove(PlayerTeamController player) => _players.Remove(player);
}
