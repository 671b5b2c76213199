/*
 * Runs a stopwatch for each enemy: Tick starts and advances it while he is alive and in sight, and
 * clears it once he is not. The local player's first damage to an enemy whose clock runs is
 * reported with the time so far, and a kill by the local player resets every clock. Subclasses
 * name the event, decide in IsNoticed when the clock starts, and call Track for players who appear
 * later.
 */
namespace Zarvel.Game.Services;

/// <summary>Times the local player from noticing an enemy to first hurting him. Only a host hears of the damage.</summary>
public abstract class FirstDamageReporter(string eventName) : LocalPlayerReporter, ITick
{
    [Inject] readonly TeamManager _teamManager = null!;

    readonly List<TrackedPlayer> _targets = [];

    [Subscribe]
    public void OnPlayerLeftTeamEvent(PlayerLeftTeamEvent e) => _targets.RemoveAll(target => target.NetId == e.PlayerNetId);

    public void Tick()
    {
        if (PlayerViewVisibility is null)
            return;

        foreach (var target in _targets)
        {
            var inSight = target.Vitals.IsAlive && PlayerViewVisibility.IsPlayerVisible(target.Visibility);
            // Losing sight also clears DamageTaken, so the same enemy can be reported again after
            // he is next noticed. The tick that notices him only sets the flag; time is added from
            // the following tick on.
            if (!inSight)
                target.Reset();
            else if (target.ConsideredForReport)
                target.AccumulatedTime += Time.Delta;
            else
                target.ConsideredForReport = IsNoticed(target.PlayerTeamController);
        }
    }

    [Subscribe]
    public void OnServerPlayerDealDamageEvent(ServerPlayerDealDamageEvent e)
    {
        if (!IsLocalAgainst(e.KillerNetId, e.VictimNetId))
            return;

        foreach (var target in _targets)
        {
            // DamageTaken limits this to one report per sighting; without it each further hit
            // would send another event.
            if (target.Target.MappedNetId != e.VictimNetId || !target.ConsideredForReport || target.DamageTaken)
                continue;

            target.DamageTaken = true;
            Analytics.Event(eventName, "Time", target.AccumulatedTime);
        }
    }

    /// <summary>While he was busy with that one, the others did not count.</summary>
    [Subscribe]
    public void OnPlayerKilledEvent(PlayerKilledEvent e)
    {
        if (IsLocalAgainst(e.KillerNetId, e.VictimNetId))
            _targets.ForEach(target => target.Reset());
    }

    protected override void OnLocalPlayerKnown()
    {
        // Track turns players away while the local player is unknown, so those who were there
        // before him are picked up here.
        foreach (var player in _teamManager.Players.Values)
            Track(player);
    }

    /// <summary>Whether the clock starts for an enemy who is in sight.</summary>
    protected abstract bool IsNoticed(PlayerTeamController enemy);

    protected void Track(PlayerTeamController player)
    {
        if (LocalPlayer is null || player == LocalPlayer || !player.IsEnemy(LocalPlayer))
            return;

        // A player may be offered both by the team list and by an event. A second entry for him
        // would report his first damage twice.
        if (_targets.IndexWith(player.NetId, static target => target.NetId) < 0)
            _targets.Add(new(player));
    }

    sealed class TrackedPlayer(PlayerTeamController player)
    {
        public uint NetId { get; } = player.NetId;
        public PlayerTeamController PlayerTeamController => player;
        public PlayerRuntimeIdentity Target { get; } = player.Identity;
        public PlayerVitals Vitals { get; } = player.Vitals;
        public PlayerVisibilityComponent Visibility { get; } = player.SceneObject.Need<PlayerVisibilityComponent>();
        public float AccumulatedTime { get; set; }
        public bool DamageTaken { get; set; }
        public bool ConsideredForReport { get; set; }

        public void Reset() => (AccumulatedTime, DamageTaken, ConsideredForReport) = (0, false, false);
    }
}

/// <summary>The clock starts when an enemy comes into view.</summary>
public sealed class TimeToFirstDamageAnalyticsReporter() : FirstDamageReporter(AnalyticsEvent.TimeToFirstDamage)
{
    [Subscribe]
    public void OnPlayerJoinedTeamEvent(PlayerJoinedTeamEvent e) => Track(e.PlayerTeamController);

    /// <summary>
    /// Being in sight is enough, as Tick asks only about enemies who are visible.
    /// </summary>
    protected override bool IsNoticed(PlayerTeamController enemy) => true;
}

/// <summary>The clock starts when his chest comes near the crosshair.</summary>
public sealed class TimeToFirstDamageFromCenterAnalyticsReporter() : FirstDamageReporter(AnalyticsEvent.TimeToFirstDamageFromCenter)
{
    /// <summary>In shares of the screen's width and height.</summary>
    static readonly Vector2 Reach = new(0.03f, 0.1f);

    [Inject("MainCamera")] readonly Camera _mainCamera = null!;

    [Subscribe]
    public void OnCharacterModelLoadedEvent(CharacterModelLoadedEvent e) => Track(e.PlayerTeamController);

    protected override bool IsNoticed(PlayerTeamController enemy)
    {
        // Without a chest he counts as not noticed yet, and the next tick asks again.
        if (enemy.Body.Chest is not { } chest)
            return false;

        var seen = _mainCamera.ToViewport(chest.Position);
        // The screen's centre is 0.5 on both axes, and a Z of zero or less is not in front of the
        // camera. An X of 0.52 passes, being 0.02 off, while 0.54 does not; Y may lie between 0.4
        // and 0.6.
        return seen.Z > 0 && Math.Abs(seen.X - 0.5f) < Reach.X && Math.Abs(seen.Y - 0.5f) < Reach.Y;
    }
}
