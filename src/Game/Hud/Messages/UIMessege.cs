/*
 * Collects lines from kills and from the local player's achievements in one queue, which paces
 * them and calls ShowMessage for each that is due. ShowMessage takes a line from the pool, gives
 * it its time and words, and leaves it to release itself. A new phase without fighting, or the
 * opened shop, empties the queue.
 */
namespace Zarvel.Game.Hud;

/// <summary>A line of the HUD's feed.</summary>
public readonly record struct HudMessege(Sprite? Icon, string Content, int Priority) : IMessege
{
    /// <summary>
    /// Explicit, because the record already has a property of this name and a type can't hold a
    /// method beside it.
    /// </summary>
    int IMessege.Priority() => Priority;
}

/// <summary>The HUD's feed: whom the local player knocked out, who got him, and what he has achieved.</summary>
public sealed class UIMessege : BusComponent, IFrameStep
{
    const int LinesAtOnce = 4;

    public required UIMessegeSettingsSO _settings;
    public required Template<UIMessegeItem> _itemTemplate;
    public required Widget _content;
    [Inject] TeamManager _teamManager = null!;
    MessegeQue _que = null!;

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        // Only waiting lines are dropped; those already spawned run out their own time.
        if (e.GamePhase is GamePhase.Warmup or GamePhase.Break or GamePhase.Interlude)
            _que.StopQue();
    }

    [Subscribe]
    public void OnShopOpened(LocalOpenShopEvent e) => _que.StopQue();

    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e)
    {
        // Nobody did it, as when somebody who left after his fall comes back and lies there again.
        if (LocalSide.Player is not { } local || e.DamageSource == DamageSource.Suicide)
            return;

        // Network ids are compared, so this works even when the other player can no longer be
        // found; his line then has an empty name.
        if (e.KillerNetId == local.Identity.MappedNetId)
        {
            var victim = _teamManager.GetPlayer(e.VictimNetId);
            ScheduleName(victim?.TeamId == local.TeamId ? Achievements.TeamKill : Achievements.Kill, victim);
            // A headshot kill gives two lines. Both have priority 0 and the queue keeps equals in
            // order, so the headshot comes after the kill.
            if (e.KilledByHeadshot)
                ScheduleName(Achievements.Headshot, victim);
        }
        else if (e.VictimNetId == local.Identity.MappedNetId)
        {
            // The line of a death names the killer, not the victim.
            ScheduleName(Achievements.Death, _teamManager.GetPlayer(e.KillerNetId));
        }
    }

    [Subscribe]
    public void OnAchievementMessage(AchivementMessege e)
    {
        // Others' achievements stay out of this feed; TVScreenManager shows them.
        if (e.Player != LocalSide.Player)
            return;

        var row = _settings.GetMessege(e.Type);
        var content = AchievementMessageConverter.ConvertPlayerTags(NameOf(e.Player), NameOf(e.Enemy), row.Content);
        ScheduleMessage(new HudMessege(row.Icon, content, row.Priority));
    }

    public void FrameStep() => _que.Tick();

    public void ScheduleMessage(IMessege message) => _que.ScheduleMessage(message);

    protected override void OnCreated()
    {
        _que = new(_settings.BufferTimer, _settings.MessegeShowdelay);
        _que.OnShowMessegeEvent += ShowMessage;
        // Makes lines ahead of time, so the first few messages need not create theirs in the
        // middle of a fight.
        PoolManager.WarmPool(_itemTemplate, LinesAtOnce);
        base.OnCreated();
    }

    /// <summary>Mines and hostile ground kill in nobody's name, and a player may have left: the line is shown without one.</summary>
    void ScheduleName(Achievements type, PlayerTeamController? player) =>
        ScheduleMessage(new HudMessege(_settings.GetMessege(type).Icon, NameOf(player), Priority: 0));

    /// <summary>
    /// Falls back to the object's own name when there is no user identity or it has no user name.
    /// </summary>
    static string NameOf(PlayerTeamController? player) => player.Exists() ? player.Identity.UserIdentity?.UserName ?? player.Name : "";

    void ShowMessage(IMessege nextMessage)
    {
        // ScheduleMessage takes any IMessege, but only HudMessege can be drawn. Another kind is
        // skipped here, yet still uses up its turn, since the queue starts its wait before it
        // calls.
        if (nextMessage is not HudMessege message)
            return;

        var line = PoolManager.SpawnObject(_itemTemplate, _content.SceneObject.Position, Quaternion.Identity);
        line.SceneObject.Parent = _content.SceneObject;
        // A pooled line still has the age of its last use; this sets it back, so the pop plays
        // again.
        line.UpdateTimer(_settings.MessegeShowTime);
        line.UpdateMessege(message.Content, showIcon: message.Icon is not null, message.Icon);
    }
}
