namespace Zarvel.Game.Hud;

/// <summary>A button that takes its grenade in hand.</summary>
public sealed class UIGrenadeItem : UIZarvelButton
{
    public required Picture _icon;

    public GranadeSO? SO { get; set; }

    public void SetStatus(bool status)
    {
        SceneObject.Active = status;
        if (SO is not null)
            (_icon.Colour, _icon.Sprite) = (SO.InventoryWheelColor, SO.IconSprite);
    }

    public void ActivateGrenade()
    {
        if (SO is null)
            return;

        Post(new LocalGrenadeActivatedEvent(SO));
        Post(new SetThrowerStatus(true));
    }

    protected override void OnButtonReleased(bool pointerInside)
    {
        // The finger that lifts here must be gone before the grenade panel appears under it.
        if (pointerInside && IsLive)
            this.RunNextFrame(ActivateGrenade);
    }
}
