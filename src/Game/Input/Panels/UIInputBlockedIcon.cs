namespace Zarvel.Game.Input;

/// <summary>Shows that the aiming thumb has no say while the sprint perk runs.</summary>
public sealed class UIInputBlockedIcon : BusComponent
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.Active = false;
    }

    [Subscribe]
    public void OnSprintPerkStatusChanged(SprintPerkStatusChangedEvent e) => SceneObject.Active = e.Enabled;
}
