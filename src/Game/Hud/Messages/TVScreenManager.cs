/*
 * Queues the achievements of all players and writes each in turn to every screen below this
 * object. The event handler makes the message, FrameStep drives the queue's clocks, and the queue
 * calls back OnShowMessege when a message is due.
 */
namespace Zarvel.Game.Hud;

/// <summary>What the arena's screens show of one achievement.</summary>
public readonly record struct TVMessege(string PlayerName, string Content, int AvatarIndex, int MessegePriority) : IMessege
{
    public int Priority() => MessegePriority;
}

/// <summary>Shows everybody's achievements, one after the other, on all screens below it.</summary>
public sealed class TVScreenManager : BusComponent, IFrameStep
{
    [Inject] AvatarListSO _avatars = null!;
    [Inject] TVScreenMessegeSettings _tvMesseges = null!;
    List<TVScreenAchievement> _screens = [];
    MessegeQue _que = null!;

    [Subscribe]
    public void OnAchivementMessege(AchivementMessege e)
    {
        var user = e.Player.Identity.UserIdentity;
        // The row's place in the settings is its priority, and the queue takes low numbers first:
        // row 0 goes before row 3.
        var priority = _tvMesseges.TvMesseges.IndexWith(e.Type, static row => row.Type);
        _que.ScheduleMessage(new TVMessege(user?.UserName ?? "", _tvMesseges.GetMessege(e.Type).Content, user?.AvatarId ?? 0, priority));
    }

    public void FrameStep() => _que.Tick();

    protected override void OnCreated()
    {
        _que = new(_tvMesseges.BufferTimer, _tvMesseges.MessegeShowdelay);
        _que.OnShowMessegeEvent += OnShowMessege;
        // Screens that are still off must be found too, since it is their first message that turns
        // them on.
        _screens = SceneObject.GetAll<TVScreenAchievement>(In.Children, inactive: true);
        base.OnCreated();
    }

    void OnShowMessege(IMessege messege)
    {
        // The cast holds because the queue is private and only TVMessege is put into it.
        var (name, content, avatarIndex, _) = (TVMessege)messege;
        Sprite avatar = _avatars.GetSprite(avatarIndex);
        foreach (var screen in _screens)
            screen.SetAchivementData(name, content, avatar);
    }
}
