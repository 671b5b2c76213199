/*
 * Passes each hit to a single arc, so a new hit replaces the one on show.
 */
namespace Zarvel.Game.Hud;

/// <summary>Shows where a hit on the local player came from.</summary>
public sealed class UIHitDisplay : BusComponent
{
    public required UIHitDisplayItem _hitItem;
    [Inject] HealthToColorMapSO _healthToColorMap = null!;

    [Subscribe]
    public void OnLocalPlayerHitAtPositionEvent(LocalPlayerHitDirectionEvent e)
    {
        // Only the level part counts; UIHitDisplayItem treats a zero direction as a case of its
        // own.
        var direction = (e.EnemyPosition - e.Origin).Flat.Normalized;
        _hitItem.Show(new HitToDisplay(GetHitColor(e.VitalsChange), e.LookDirectionTransform, direction));
    }

    public Colour GetHitColor(VitalsChangeData change) => _healthToColorMap.GetColor(change);

    protected override void OnCreated()
    {
        // Off until the first hit, when the item's Show turns it on again through LateStep.
        _hitItem.SceneObject.Active = false;
        base.OnCreated();
    }
}
