namespace Zarvel.Game.Match;

/// <summary>Puts fighters on teams, and finds a fighter by the id under which kills and damage name him on every peer.</summary>
public sealed class TeamManager : NetworkBusComponent
{
    const int TeamCount = 2;

    // Everybody who is remembered goes to every peer, at its joining and at the match's end.
    const int MostRememberedAfterLeaving = 24;

    readonly Team[] _teams = [.. Enumerable.Range(1, TeamCount).Select(id => new Team(id))];
    readonly Dictionary<uint, PlayerTeamController> _players = [];

    /// <summary>The id of each user's first fighter, which he keeps when he reconnects.</summary>
    readonly SyncedDictionary<string, uint> _playerIdToNetIdMap = new();

    /// <summary>The users who have left, in that order, and their teams.</summary>
    readonly List<(string UserId, int TeamId)> _left = [];

    /// <summary>On the server: so many have left since this one that he would come back as a stranger.</summary>
    public event Action<uint>? Forgotten;

    public int PlayersPerTeam { get; init; } = 4;

    public IReadOnlyList<Team> Teams => _teams;

    /// <summary>Those who are in the match, by mapped id. A concrete dictionary, so that walking it makes no garbage.</summary>
    public Dictionary<uint, PlayerTeamController> Players => _players;

    [Subscribe]
    public void OnPlayerUserDataUpdated(PlayerUserDataUpdated e)
    {
        var identity = e.RunTimeIdentity;
        if (identity.UserIdentity is not { Id: { } userId })
            return;

        var key = identity.MappedNetId;
        _left.RemoveAll(leaver => leaver.UserId == userId);
        if (IsServer && _playerIdToNetIdMap.TryGetValue(userId, out var first))
            identity.UpdateUserSessionNetId(key = first);
        else if (IsServer)
            _playerIdToNetIdMap.Add(userId, key);

        _players[key] = identity.SceneObject.Need<PlayerTeamController>();
        Log.Info("Player list id: \n" +
            string.Concat(_players.Select(entry => $"{entry.Key} -> {entry.Value.Identity.UserIdentity?.Id} \n")) +
            "MappedId: \n" + string.Concat(_playerIdToNetIdMap.Select(entry => $"{entry.Value} -> {entry.Key}  \n")));
    }

    [Subscribe]
    public void OnPlayerLeftGame(PlayerLeftGameEvent e)
    {
        var player = e.PlayerTeamController;

        // A user who came back before his old fighter was gone has taken over the entry.
        var gone = _players.GetValueOrDefault(player.Identity.MappedNetId) == player && _players.Remove(player.Identity.MappedNetId);
        if (!IsServer)
            return;

        UnregisterPlayer(player);
        if (gone && player.Identity.UserIdentity?.Id is { } userId)
            RememberLeaving(userId, player.TeamId);
    }

    public PlayerTeamController? GetPlayer(uint playerNetId) =>
        _players.GetValueOrDefault(playerNetId) is var player && player.Exists() ? player : null;

    /// <summary>False too if one of them has left.</summary>
    public bool IsSameTeam(uint playerOneNetId, uint playerTwoNetId) =>
        GetPlayer(playerOneNetId) is { } one && GetPlayer(playerTwoNetId)?.TeamId == one.TeamId;

    /// <summary>On the server: none for a newcomer, nor for whose game crashed before he had a team.</summary>
    public int? TeamLeftBy(string? userId) => _left.Find(leaver => leaver.UserId == userId) is { TeamId: not 0 } left ? left.TeamId : null;

    public Team? GetTeam(int teamId) => teamId is >= 1 and <= TeamCount ? _teams[teamId - 1] : null;

    public Team GetOppositeTeam(int teamId) => _teams[teamId == 1 ? 1 : 0];

    /// <summary>Against its name, true while the team has room for one more.</summary>
    public bool IsTeamFull(int teamId)
    {
        if (GetTeam(teamId)?.TeamCount < PlayersPerTeam)
            return true;

        Log.Info($"Team {teamId} is full");
        return false;
    }

    public void RegisterPlayer(PlayerTeamController player, int teamId)
    {
        if (NotServer())
            return;
        if (Refusal(player, teamId) is { } refusal)
        {
            Log.Error(refusal, player);
            return;
        }

        GetTeam(teamId)!.RegisterPlayer(player);
        player.SetTeam(teamId);
        Post(new PlayerJoinedTeamEvent(player, teamId));
        BroadcastJoinTeamEvent(player, teamId);

        var joined = _teams.Sum(team => team.TeamCount);
        Log.Info($"Players joined: {joined}");
        if (joined != TeamCount * PlayersPerTeam)
            return;

        Log.Info("All players joined, game is ready");
        Post(new AllPlayersJoinedEvent());
        BroadcastAllPlayersJoinedEvent();
    }

    public void UnregisterPlayer(PlayerTeamController player)
    {
        GetTeam(player.TeamId)?.Remove(player);
        Post(new PlayerLeftTeamEvent(player.NetId));
        BroadcastLeaveTeamEvent(player.NetId);
    }

    void RememberLeaving(string userId, int teamId)
    {
        _left.Add((userId, teamId));
        if (_left.Count <= MostRememberedAfterLeaving)
            return;

        if (_playerIdToNetIdMap.TryGetValue(_left[0].UserId, out var mappedId) && _playerIdToNetIdMap.Remove(_left[0].UserId))
            Forgotten?.Invoke(mappedId);
        _left.RemoveAt(0);
    }

    string? Refusal(PlayerTeamController player, int teamId)
    {
        if (player.JoinedTeam)
            return $"Player is already in team {player.TeamId}";
        if (GetTeam(teamId) is not { } team)
            return $"Team with id {teamId} not found";
        return team.TeamCount >= PlayersPerTeam ? $"Team {teamId} is full" : null;
    }

    [ToAll]
    void BroadcastJoinTeamEvent(PlayerTeamController? player, int teamId)
    {
        if (Sent(player, teamId))
            return;
        if (!IsServer && player.Exists())
            Post(new PlayerJoinedTeamEvent(player, teamId));
    }

    [ToAll]
    void BroadcastAllPlayersJoinedEvent()
    {
        if (Sent())
            return;
        if (!IsServer)
            Post(new AllPlayersJoinedEvent());
    }

    [ToAll]
    void BroadcastLeaveTeamEvent(uint playerNetId)
    {
        if (Sent(playerNetId))
            return;
        if (!IsServer)
            Post(new PlayerLeftTeamEvent(playerNetId));
    }
}
