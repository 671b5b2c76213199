namespace Zarvel.Testing;

/// <summary>Counts what happens in a match on its server, and says in what a match of bots falls short.</summary>
public sealed class MatchRecord
{
    /// <summary>Who stays within this distance of a spot stands still.</summary>
    const float StandingRadius = 0.3f;
    const float LongestFairStand = 10;

    /// <summary>Time enough to come back from the dead and cross the whole yard.</summary>
    const float LongestFairLooseBall = 30;

    /// <summary>Time enough to walk out of a zone that has closed around him.</summary>
    const float LongestFairTrespass = 8;

    readonly GameModeBase _mode;
    readonly TeamManager _teams;
    readonly KillSystemManager _ledgers = Scenes.Find<KillSystemManager>()!;
    readonly Dictionary<uint, Fighter> _fighters = [];
    readonly List<PillarBase> _pillars = Scenes.FindAll<PillarBase>();
    readonly BallManager? _ball = Scenes.Find<BallManager>();
    float _ballLooseSince;

    public MatchRecord(GameModeBase mode, TeamManager teams)
    {
        (_mode, _teams) = (mode, teams);
        _ball?.OnPlayerWithBallChange += () => Catches += _ball.IsBallPickedUp ? 1 : 0;
        Register(this);
    }

    public int Shots { get; private set; }
    public int Hits { get; private set; }
    public int Grenades { get; private set; }
    public int ZoneChanges { get; private set; }

    /// <summary>Goals, or changes of a pillar's owner.</summary>
    public int Objectives { get; private set; }

    /// <summary>Of the ball.</summary>
    public int Catches { get; private set; }

    public float LongestLooseBall { get; private set; }
    public float LongestTrespass { get; private set; }

    /// <summary>Of weapons.</summary>
    public int Purchases { get; private set; }

    /// <summary>As the ledgers have them at the end, and those by oneself or a mate, which they count only as deaths.</summary>
    public int Kills { get; private set; }
    public int Deaths { get; private set; }
    public int FriendlyKills { get; private set; }

    /// <summary>The longest that a living fighter stood still out of cover during an attack, and what he was doing.</summary>
    public (float Seconds, string Doing) LongestStand { get; private set; } = (0, "");

    /// <summary>Why the last round ended.</summary>
    public RoundEndReason Ending { get; private set; }

    /// <summary>The winner, with each team's points, zones or rounds.</summary>
    public ServerMatchEndedEvent? Result { get; private set; }

    public bool Fighting => _mode is { RoundInProgress: true, CurrentPhase: GamePhase.Attack };

    /// <summary>Nothing for a match that was worth watching.</summary>
    public IEnumerable<string> Shortcomings()
    {
        if (Result is null)
            yield return "the match did not end";
        if (_pillars is [] && ZoneChanges < 2)
            yield return "fewer than two zones changed owner";
        if (_pillars is not [] && Objectives < 2)
            yield return "fewer than two pillars changed owner";
        if (_ball is not null && Catches < 2)
            yield return "the ball did not change hands";
        if (LongestTrespass > LongestFairTrespass)
            yield return $"a bot stayed behind the enemy's barrier for {LongestTrespass:0} s";
        if (LongestLooseBall > LongestFairLooseBall)
            yield return $"nobody picked up the ball for {LongestLooseBall:0} s";

        // Money is earned in zones, and a domination has none that a fighter could stand in.
        if (Purchases == 0 && _mode is not DominationModeManager)
            yield return "no weapon was bought";
        if (Kills != Deaths)
            yield return $"{Kills} kills, but {Deaths} deaths";
        if (LongestStand.Seconds > LongestFairStand)
            yield return $"a fighter stood in the open for {LongestStand.Seconds:0} s: {LongestStand.Doing}";
        foreach (var fighter in _fighters.Values.Where(fighter => fighter.Player.IsBot && fighter.Shots == 0))
            yield return $"{fighter.Player.SceneObject.Name} never fired";
    }

    [Subscribe]
    public void OnShot(ServerWeaponShootEvent e)
    {
        Shots++;
        _fighters.GetValueOrDefault(e.Shooter.MappedNetId)?.Shots += 1;
    }

    [Subscribe]
    public void OnDamage(ServerPlayerDealDamageEvent e) => Hits += e.DamageSource == DamageSource.Weapon ? 1 : 0;

    [Subscribe]
    public void OnKilled(ServerPlayerKilledEvent e) => FriendlyKills += _teams.IsSameTeam(e.KillerNetId, e.VictimNetId) ? 1 : 0;

    [Subscribe]
    public void OnGrenade(ServerGrenadeExplosionEvent e) => Grenades++;

    [Subscribe]
    public void OnZoneChanged(ZoneOwnershipChangedEvent e) => ZoneChanges += Fighting ? 1 : 0;

    /// <summary>Being reset for a round or an attack is no change.</summary>
    [Subscribe]
    public void OnPillarChanged(PillarChangeOwnershipEvent e) =>
        Objectives += Result is null && e.Pillar.IsFullFor(e.Pillar.Ownership) && e.Pillar.Ownership != Ownership.Neutral ? 1 : 0;

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        Ending = e.RoundEndReason;
        Objectives += _pillars is [] && Ending == RoundEndReason.Score ? 1 : 0;
    }

    /// <summary>The modes without a summary say no more than this.</summary>
    [Subscribe]
    public void OnGameEnded(GameEndedEvent e)
    {
        var line = _mode as TerritoryLimitedZoneModeManager;
        OnMatchEnded(new(e.WinnerTeamId, Won(1), Won(2)));

        int Won(int team) =>
            line?.Zones.Count(zone => (int)zone.Ownership == team) ?? e.RoundsResults.Count(round => round.WinnerTeamId == team);
    }

    [Subscribe]
    public void OnMatchEnded(ServerMatchEndedEvent e)
    {
        Result = e;
        Kills = FriendlyKills + _ledgers.PlayerSystems.Values.Sum(ledger => ledger.Data.Stats.Kills);
        Deaths = _ledgers.PlayerSystems.Values.Sum(ledger => ledger.Data.Stats.Deaths);
    }

    /// <summary>To be called after every frame.</summary>
    public void Observe()
    {
        if (Result is not null)
            return;

        if (!Fighting || _ball is not { IsBallPickedUp: false })
            _ballLooseSince = Time.Now;
        LongestLooseBall = Math.Max(LongestLooseBall, Time.Now - _ballLooseSince);
        foreach (var (id, player) in _teams.Players)
        {
            if (!_fighters.TryGetValue(id, out var fighter))
                _fighters[id] = fighter = new Fighter(player);
            NoteStand(fighter);
            NoteTrespass(fighter);
            NotePurchase(fighter);
        }
    }

    void NoteStand(Fighter fighter)
    {
        var position = fighter.Player.SceneObject.Position;
        var exposed = Fighting && fighter.Player.Vitals.IsAlive && !fighter.Stance.IsInCover() && !IsAtPillar(position);
        if (!exposed || Vector3.Distance(position, fighter.Spot) > StandingRadius)
            (fighter.Spot, fighter.Since) = (position, Time.Now);

        var seconds = Time.Now - fighter.Since;
        if (fighter.Player.IsBot && seconds > LongestStand.Seconds)
            LongestStand = (seconds, seconds > LongestFairStand / 2 ? $"{fighter.Player.Get<TreeRunner>()?.Doing} at {position:0.0}" : "");
    }

    void NoteTrespass(Fighter fighter)
    {
        var player = fighter.Player;
        var zone = (_mode as TerritoryModeManager)?.GetZoneAtPosition(player.SceneObject.Position);
        var intrudes = zone is not null && zone.Heals(player.Team.Opposite());
        fighter.Trespass = Fighting && player.Vitals.IsAlive && intrudes ? fighter.Trespass + Time.Delta : 0;
        LongestTrespass = Math.Max(LongestTrespass, fighter.Trespass);
    }

    bool IsAtPillar(Vector3 position)
    {
        foreach (var pillar in _pillars)
        {
            if (pillar.SceneObject.Need<Collider>().Contains(position))
                return true;
        }

        return false;
    }

    /// <summary>A bot's purchase shows as less money and another weapon in one frame.</summary>
    void NotePurchase(Fighter fighter)
    {
        var now = (fighter.Money.Money, Weapon: fighter.Player.WeaponController.WeaponIndex);
        if (now.Money < fighter.Had.Money && now.Weapon != fighter.Had.Weapon)
            Purchases++;
        fighter.Had = now;
    }

    sealed class Fighter(PlayerTeamController player)
    {
        public PlayerTeamController Player => player;
        public PlayerStance Stance { get; } = player.SceneObject.Need<PlayerStance>();
        public PlayerMoneyManager Money { get; } = player.SceneObject.Need<PlayerMoneyManager>();
        public int Shots { get; set; }
        public float Trespass { get; set; }
        public Vector3 Spot { get; set; }
        public float Since { get; set; } = Time.Now;
        public (int Money, int Weapon) Had { get; set; }
    }
}
