namespace Zarvel.Game.Hud;

/// <summary>The fuse of a grenade that is cooked in the hand.</summary>
public sealed class UIGrandeTimer : BusComponent
{
    public required Panel _timer;
    public required Widget _content;

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e) => _content.Active = e.Status;

    [Subscribe]
    public void OnGranadeTimerUpdate(LocalGranadeTimerUpdateEvent e)
    {
        if (_content.Active)
            _timer.Fill = e.Fill;
    }

    protected override void OnCreated()
    {
        _content.Active = false;
        base.OnCreated();
    }
}
