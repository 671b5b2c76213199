namespace Zarvel.Game.Match;

// Bringing dead fighters back: one countdown on the server for each who waits.
public abstract partial class GameModeBase
{
    readonly Dictionary<PlayerTeamController, RespawnData> _respawnQueue = [];

    /// <summary>How those were off who have left since everybody was last placed, by their ids.</summary>
    readonly Dictionary<uint, Departure> _departures = [];

    protected IReadOnlyDictionary<PlayerTeamController, RespawnData> RespawnQueue => _respawnQueue;

    [Subscribe]
    public void PlayerJoinedTeamEvent(PlayerJoinedTeamEvent e)
    {
        if (!IsServer)
            return;

        var player = e.PlayerTeamController;
        if (_departures.Remove(player.Identity.MappedNetId, out var departure))
            GoOnFrom(departure, player);
        else
            RespawnAtClosestPosition(player, instant: true);
    }

    [Subscribe]
    public virtual void OnServerRespawnReqeustEvent(ServerRespawnReqeust e)
    {
        if (!e.Controller.Exists())
            Log.Info("Trying to respanw player that is null");
        else if (OverTimer)
            Log.Info("Cannot repsawn player in Overtime");
        else
            RespawnAtClosestPosition(e.Controller, e.Instant);
    }

    protected virtual void RespawnAtClosestPosition(PlayerTeamController player, bool instant)
    {
        if (GetClosestRespawnZone(player.SceneObject.Position, player.Team) is not { } zone)
        {
            Log.Info("closestTerritoryZone not found");
            return;
        }

        // Who has just joined may be killed in the one frame before he is placed.
        if (!instant && _respawnQueue.GetValueOrDefault(player) is { Instant: true })
            return;

        if (instant)
            ServerInterruptPlayerRespawning(player);
        var wait = instant ? 0 : zone.GetTimeToRespawn(player.Team) + player.AdditionalRespawnTime() + RespawnTimeAdjustment;
        ServerRespawnHero(player, zone, wait, 0);
    }

    protected virtual void ServerRespawnHero(PlayerTeamController player, ZoneBase zone, float time, float timeSpendWaiting)
    {
        if (NotServer())
            return;

        var data = new RespawnData(zone, time);
        data.UpdateTimer(timeSpendWaiting);
        if (_respawnQueue.TryAdd(player, data))
            data.UpdateCoroutineData(Run(RespawnTimer(player, data, time)), zone);
        else
            Log.Error("Team player already waiting to respawn.", player);
    }

    protected virtual void ServerInterruptPlayerRespawning(PlayerTeamController player)
    {
        if (NotServer() || CancelRespawn(player))
            return;
        Log.Warning($"Respawning Hero ({player.NetId}) Interrupted. Stopping Coroutine Error. Missing Reference in dictionary");
    }

    protected virtual void RespawnHeroesAtStartPositions() => CancelAllRespawns();

    protected void CancelAllRespawns()
    {
        if (NotServer())
            return;

        foreach (var data in _respawnQueue.Values)
            data.RespawnCoroutuine?.Stop();
        _respawnQueue.Clear();
        ForgetDepartures();
    }

    /// <summary>When everybody is placed anew, whoever is away will come back like all others.</summary>
    protected void ForgetDepartures() => _departures.Clear();

    protected virtual IEnumerator<Wait> RespawnTimer(PlayerTeamController player, RespawnData respawnData, float time)
    {
        UpdateClientTimer(player, MathF.Max(time - respawnData.Timer, 0), Fill());
        while (respawnData.Timer <= time)
        {
            respawnData.UpdateTimer(respawnData.Timer + Time.Delta);
            UpdateClientTimer(player, time - respawnData.Timer, Fill());
            yield return Wait.Frame;

            // The host may stop while the scene is still fading out.
            if (!IsServer)
                yield break;
        }

        if (!_respawnQueue.Remove(player))
            Log.Error("Missing Couroutine in Dictionary");

        // The front line may have moved during the wait.
        PlaceIn(GetClosestRespawnZone(player.SceneObject.Position, player.Team) ?? respawnData.Zone, player);
        if (respawnData.Wounds is { } wounds)
            player.Vitals.Suffer(wounds);

        float Fill() => time > 0 ? respawnData.Timer / time : 1;
    }

    /// <summary>Brings a fighter to life at a spawn point of the zone; without a zone, or a team yet, he stays as he is.</summary>
    protected static void PlaceIn(ZoneBase? zone, PlayerTeamController player)
    {
        if (player.JoinedTeam && (zone?.GetSpawnPoint(player.Team)?.SceneObject ?? zone?.SceneObject) is { } point)
            player.RespawnAndHeal(point.Position, point.Angles);
    }

    /// <summary>Lets respawns take longer as the round goes on, for the modes that want it.</summary>
    protected void UpdateRespawnTimer()
    {
        if (!RoundInProgress)
            return;

        _respawnTimer += Time.Delta;
        if (_respawnTimer < GameModeSettings.RespawnTimeLimit)
            return;

        _respawnTimer = 0;
        SyncRespawnTimeAdjustment(RespawnTimeAdjustment, RespawnTimeAdjustment + GameModeSettings.RespawnTimeAdjust);
    }

    protected void ServerResetRespawnTimers()
    {
        if (NotServer())
            return;

        _respawnTimer = 0;
        RespawnTimeAdjustment = 0;
    }

    [ToAll]
    void UpdateClientTimer(PlayerTeamController? playerTeamController, float time, float fillTime)
    {
        if (Sent(playerTeamController, time, fillTime))
            return;
        if (playerTeamController.Exists())
            Post(new RespawnTimerUpdatedEvent(playerTeamController, time, fillTime));
    }

    /// <summary>To join again must be no way to be whole, to come back sooner, or to come back into a sudden death.</summary>
    void GoOnFrom(Departure departure, PlayerTeamController player)
    {
        var left = departure.BackAt - Time.Now;
        if (left <= 0)
        {
            RespawnAtClosestPosition(player, instant: true);
            _respawnQueue.GetValueOrDefault(player)?.Wounds = departure.Wounds;
            return;
        }

        player.Vitals.Fall();
        if (float.IsFinite(left) && GetClosestRespawnZone(player.SceneObject.Position, player.Team) is { } zone)
            ServerRespawnHero(player, zone, departure.Wait, departure.Wait - left);
    }

    void SyncRespawnTime(float oldvalue, float newValue) => _respawnTimer = newValue;

    void SyncRespawnTimeAdjustment(float oldvalue, float newValue)
    {
        RespawnTimeAdjustment = newValue;
        if (newValue > 0)
            Post(new LocalRespawnTimerChangedEvent(GameModeSettings.RespawnTimeAdjust));
    }

    bool CancelRespawn(PlayerTeamController player)
    {
        var waited = _respawnQueue.Remove(player, out var data);
        data?.RespawnCoroutuine?.Stop();
        return waited;
    }
}
