namespace Zarvel.Game.Loadout;

/// <summary>Drops mines at a fighter's feet, a few in each round.</summary>
public sealed class PlayerMinesController : NetworkBusComponent, IPerkAbility
{
    public required LayerMask _floorLayerMask;
    public required Template _mineTemplate;

    [Inject] MineSettingsSO _mineSettings = null!;

    /// <summary>Known to the server alone.</summary>
    readonly List<Mine> _placedInRound = [];

    [Synced(nameof(SyncMinesPlacedInRound))] public int MinesPlacedInRound { get; private set => Set(ref field, value); }

    public Perk Perk => Perk.Mine;

    public string Action => ActionNames.Mine;

    public AbilityState State =>
        new(HasMineLeft ? AbilityPhase.Ready : AbilityPhase.Spent, MinesLeft / (float)_mineSettings.MaxMines, AbilityText.Left, MinesLeft);

    int MinesLeft => _mineSettings.MaxMines - MinesPlacedInRound;

    bool HasMineLeft => MinesLeft > 0;

    PlayerTeamController Fighter => field ??= SceneObject.Need<PlayerTeamController>();

    [Subscribe]
    public void OnMineInput(MineInputEvent e)
    {
        if (!HasAuthority || !HasMineLeft || Underfoot.Of(SceneObject, _floorLayerMask) is not { } spot)
            return;

        var stance = SceneObject.Need<PlayerStance>();
        var inCover = stance.IsInCover();
        var mine = new MineSpawnData(spot, Fighter.TeamId, inCover, inCover ? stance.ObstacleNormal : Vector3.Up);
        if (IsServer)
            ServerPlaceMine(mine);
        else
            CommandPlaceMine(mine);
    }

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        if (!IsServer)
            return;

        MinesPlacedInRound = 0;
        _placedInRound.Clear();
    }

    public void ServerPlaceMine(MineSpawnData mineSpawnData)
    {
        if (NotServer() || !HasMineLeft || mineSpawnData.TeamId != Fighter.TeamId || !NetworkManager.CanSpawnAt(mineSpawnData.Position))
            return;

        var mine = NetworkManager.Spawn(_mineTemplate, new Pose(mineSpawnData.Position, Quaternion.Identity)).Need<Mine>();
        mine.Initialize(mineSpawnData.TeamId, mineSpawnData.AttachedToWall, mineSpawnData.WallNormal);
        _placedInRound.Add(mine);
        MinesPlacedInRound++;
    }

    /// <summary>Who leaves the match takes his mines along, or each return would bring him as many again.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!NetworkManager.IsServer)
            return;

        foreach (var mine in _placedInRound)
        {
            if (!mine.SceneObject.IsDoomed)
                mine.Destroy();
        }
    }

    [Command]
    void CommandPlaceMine(MineSpawnData mineSpawnData)
    {
        if (Sent(mineSpawnData))
            return;
        if (SceneObject.Need<PerkManager>().EquippedPerks.Has(Perk) && Fighter.CanAttackFrom(mineSpawnData.Position))
            ServerPlaceMine(mineSpawnData);
    }

    void SyncMinesPlacedInRound(int old, int count)
    {
        if (HasAuthority)
            Post(new MinesPlacedInRoundCountChangedEvent(count));
    }

    /// <summary>Where a mine is to lie, for whom, and against which cover.</summary>
    public readonly record struct MineSpawnData(Vector3 Position, int TeamId, bool AttachedToWall, Vector3 WallNormal);
}
