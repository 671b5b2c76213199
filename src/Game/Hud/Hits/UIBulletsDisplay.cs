/*
 * Turns each hit into a pooled marker on the canvas. The weapon event picks the template, and each
 * shot event spawns from it, places the marker on the screen and hands it colour, size and world
 * position.
 */
namespace Zarvel.Game.Hud;

/// <summary>Puts a marker on every hit of the local player, in the colour of what is left of the victim.</summary>
public sealed class UIBulletsDisplay : BusComponent
{
    public required Widget _content;
    [Inject] HealthToColorMapSO _healthToColorMap = null!;
    Template? _markerTemplate;

    /// <summary>
    /// No weapon, or one without a template path, leaves null here, and its shots then draw
    /// nothing.
    /// </summary>
    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e) =>
        _markerTemplate = e.Weapon?.Settings.UIBulletTemplate is { } path ? Resources.Load<Template>(path) : null;

    [Subscribe]
    public void OnBulletShoot(UIBulletShootEvent e)
    {
        if (_markerTemplate is null)
            return;

        var marker = PoolManager.SpawnObject(_markerTemplate);
        marker.Parent = _content.SceneObject;
        marker.SiblingIndex = int.MaxValue;
        marker.Need<Widget>().PlaceAt(e.ScreenPosition);
        var hit = e.VitalsChangeData;
        // The marker gets the release as its callback and goes back to the pool by itself when its
        // time is up.
        marker.Need<UIBulletsDisplayItem>().Show(GetHitColor(hit), hit.Headshot, e.WorldPosition, PoolManager.ReleaseObject);
    }

    public Colour GetHitColor(VitalsChangeData vitalsChangeData) => _healthToColorMap.GetColor(vitalsChangeData);
}
