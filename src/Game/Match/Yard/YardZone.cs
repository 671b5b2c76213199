using System.Runtime.InteropServices;

namespace Zarvel.Game.Match;

/// <summary>Whether a zone is a team's base or one that is fought over.</summary>
public enum YardZoneType { Base, Zone }

/// <summary>
/// One zone of the yard's line. It belongs to the team with more living fighters in it or beyond it towards the enemy,
/// and pays its owner during the attack. A base never changes hands.
/// </summary>
public sealed class YardZone : ZoneBase, IFrameStep
{
    readonly List<OwnershipVisuals> _visuals = [];
    readonly List<PlayerSpawnPoint> _playerSpawnPoints = [];
    readonly List<PlayerSpawnPoint> _playerSpawnPointsInRandomOrder = [];
    YardModeManager? _modeManager;
    Collider? _collider;
    readonly List<PlayerSpawnPoint> _ownSpawnPoints = [];
    int _querySpawnPointCount;
    float _timer;

    [Synced(nameof(SyncBarierType))] public bool AttackBarrier { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncBlueMembers))] public int BlueMembersCount { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncRedMembers))] public int RedMembersCount { get; private set => Set(ref field, value); }

    public YardZoneType ZoneType { get; init; }

    public Ownership InitialOwnership
    {
        get;
        init => Ownership = field = value;
    }

    public int YardsValue { get; init; }

    /// <summary>How many zones towards team 2's end can be covered from here.</summary>
    public int ZonesVisibleForward { get; init; }

    public int ZonesVisibleBack { get; init; }

    public EconomyDamageSO? Team1EconomySettings { get; init; }

    public EconomyDamageSO? Team2EconomySettings { get; init; }

    public ZoneGates Gates { get; init; } = ZoneGates.None;

    /// <summary>The neighbour on team 1's way forward.</summary>
    public YardZone? NextTeam1Zone { get; set; }

    public YardZone? NextTeam2Zone { get; set; }

    /// <summary>Team 1's living fighters here and in the fight zones beyond, at the last evaluation.</summary>
    public int Team1Points { get; private set; }

    public int Team2Points { get; private set; }

    public ReadOnlySpan<OwnershipVisuals> Visuals => CollectionsMarshal.AsSpan(_visuals);

    public IReadOnlyList<PlayerSpawnPoint> PlayerSpawnPoints => _playerSpawnPoints;

    public bool IsPointInZone(Vector3 position) => _collider?.Bounds.Contains(position) ?? false;

    public override bool CheckIfInZone(Vector3 position) => IsPointInZone(position);

    public int MembersCount(Ownership team) => team switch
    {
        Ownership.Team1 => BlueMembersCount,
        Ownership.Team2 => RedMembersCount,
        _ => 0,
    };

    /// <summary>The team's fighters here and in the fight zones beyond, as every peer can count them.</summary>
    public int PushOf(Ownership team) =>
        ZoneType == YardZoneType.Base ? 0 : MembersCount(team) + (team.Pick(NextTeam1Zone, NextTeam2Zone, null)?.PushOf(team) ?? 0);

    public override EconomyDamageSO? GetEconomySettings(Ownership ownership) =>
        ownership switch { Ownership.Team1 => Team1EconomySettings, Ownership.Team2 => Team2EconomySettings, _ => null };

    public void UpdateSpawnPoints()
    {
        _playerSpawnPoints.Clear();
        SceneObject.GetAll(_playerSpawnPoints, In.Children, inactive: true);
        ShuffleSpawnPoints();
    }

    public void ShuffleSpawnPoints()
    {
        _playerSpawnPointsInRandomOrder.Clear();
        _playerSpawnPointsInRandomOrder.AddRange(_playerSpawnPoints);
        _playerSpawnPointsInRandomOrder.Shuffle();
    }

    /// <summary>Each call gives the next of the team's points, so that a team placed at once does not stand in a heap.</summary>
    public override PlayerSpawnPoint? GetSpawnPoint(Ownership team)
    {
        _querySpawnPointCount++;
        _ownSpawnPoints.Clear();
        foreach (var point in _playerSpawnPointsInRandomOrder)
        {
            if (point.Team == team)
                _ownSpawnPoints.Add(point);
        }
        return _ownSpawnPoints.Count == 0 ? null : _ownSpawnPoints[_querySpawnPointCount % _ownSpawnPoints.Count];
    }

    public override float GetTimeToRespawn(Ownership team) => _playerSpawnPoints.FirstWith(team, point => point.Team)?.TimeToRespawn ?? 0;

    public void UpdatePlayersPosition(int blue, int red) => (BlueMembersCount, RedMembersCount) = (blue, red);

    public void SetTeamPoint(int team1, int team2) => (Team1Points, Team2Points) = (team1, team2);

    /// <summary>Sums a team's push from here to the enemy's base, leaving each zone's sum in it.</summary>
    public int UpdateMemberPoints(Ownership team) => ZoneType == YardZoneType.Base ? 0 : team switch
    {
        Ownership.Team1 => Team1Points = BlueMembersCount + (NextTeam1Zone?.UpdateMemberPoints(team) ?? 0),
        Ownership.Team2 => Team2Points = RedMembersCount + (NextTeam2Zone?.UpdateMemberPoints(team) ?? 0),
        _ => 0,
    };

    public void UpdateOwnership()
    {
        if (ZoneType == YardZoneType.Zone)
            ServerUpdateOwnership();
    }

    public void ChangeOwnership(Ownership newOwnership) => SyncOwnership(Ownership, newOwnership);

    public void UpdateBarrierType(bool attack) => SyncBarierType(AttackBarrier, attack);

    public void ServerResetData() => ServerTakeover(InitialOwnership);

    public void ServerResetMoneyTimer() => _timer = 0;

    public void ServerUpdateGateOwnership(Ownership ownership)
    {
        if (NotServer())
            return;
        Gates.SetOwners(ownership, ownership);
    }

    public void ServerUpdateGatesStatus(bool status) => Gates.Lock(status);

    public void UpdateGates() => Gates.UpdateVisuals();

    public void AddVisual(OwnershipVisuals visual) => _visuals.Add(visual);

    public void UpdateMaterials()
    {
        foreach (var visual in _visuals)
            visual.UpdateMaterials(Ownership);
    }

    public void FrameStep()
    {
        if (IsServer)
            UpdatePlayerZoneMoneyEarn();
    }

    protected override void OnCreated()
    {
        _modeManager = Scenes.Find<YardModeManager>();
        _collider = Get<Collider>();
    }

    protected override void SyncOwnership(Ownership oldValue, Ownership newValue)
    {
        if (oldValue == newValue)
            return;

        base.SyncOwnership(oldValue, newValue);
        ServerResetMoneyTimer();
    }

    void ServerUpdateOwnership()
    {
        if (NotServer())
            return;

        var contested = BlueMembersCount > 0 && RedMembersCount > 0;
        var lead = Team1Points == Team2Points && contested ? BlueMembersCount - RedMembersCount : Team1Points - Team2Points;
        ChangeOwnership(lead switch { > 0 => Ownership.Team1, < 0 => Ownership.Team2, _ => Ownership.Neutral });
    }

    void UpdatePlayerZoneMoneyEarn()
    {
        if (_modeManager?.Phase != GamePhase.Attack || GetEconomySettings(Ownership) is not { } economy)
        {
            _timer = 0;
            return;
        }

        _timer += Time.Delta;
        if (_timer < economy.MoneyEarnTime)
            return;

        Post(new ServerPlayerZoneEarnMoneyEvent(Ownership, economy.PlayerZoneMoneyPerEarn));
        _timer = 0;
    }

    void SyncBarierType(bool oldValue, bool newValue) => AttackBarrier = newValue;

    void SyncBlueMembers(int oldValue, int newValue) => BlueMembersCount = newValue;

    void SyncRedMembers(int oldValue, int newValue) => RedMembersCount = newValue;
}
