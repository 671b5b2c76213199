/*
 * Equips a fighter's rig for combat. AddTo gives every rig the shared components, then branches: a
 * bot gets its own weapon, shooting and throwing components and the method returns, while any
 * other rig gets the local player's versions with camera and aim input.
 */
namespace Zarvel.Content;

/// <summary>The components with which a fighter lives, sees, shoots and throws.</summary>
public static class FighterCombat
{
    static LayerMask Targets => Values.Mask("PlayerShootingController._shootRaycastMask");

    public static void AddTo(FighterRig rig)
    {
        // Kept in a variable because the local player's VisibilityTracker must refer to this same
        // component.
        var visibility = new PlayerVisibilityComponent();
        rig.Add(new PlayerVitals(), new PlayerBallController(), visibility, new PlayerOutline(), AutoFireBoxes(rig));
        if (rig.IsBot)
        {
            var walls = Values.Mask("BotVisionSense._visibilityLayerMask");
            rig.Add(new BotPlayerWeaponController(), new BotPlayerShootingController { _shootRaycastMask = Targets, _wallsMask = walls });
            rig.Add(new BotThrower());
            return;
        }

        var shooting = new LocalPlayerShootingController
        {
            _shootRaycastMask = Targets,
            _ignoreSelfShootRaycastMask = Values.Mask("PlayerShootingController._ignoreSelfShootRaycastMask"),
            _autoFireRaycastMask = Values.Mask("LocalPlayerShootingController._autoFireRaycastMask"),
            _cameraContainer = rig.CameraContainer,
        };
        rig.Add(new LocalPlayerWeaponController(), shooting, new LocalPlayerThrower(), new VisibilityTracker { _playerTeam = visibility });
        rig.Add(new AimInputController());
    }

    /// <summary>
    /// Standing and crouching have a box each, both made here and given to one controller.
    /// </summary>
    static AutoFireCollidersController AutoFireBoxes(FighterRig rig)
    {
        return new() { _standingCollider = Box(height: 1.9f), _crouchingCollider = Box(height: 1.2f), _characterContainer = rig.Character };

        Collider Box(float height)
        {
            // Starts inactive, so neither box is a target until something switches it on.
            var box = new SceneObject("Auto Fire Box") { Layer = GameLayers.AutoFireTarget, Active = false };
            rig.Character.SceneObject.Add(box).Add(new AutoFireTarget());
            // Raised by half its height so that it stands on the character's origin: at 1.9 the
            // centre is 0.95 and the box spans 0 to 1.9.
            return box.Add(new Collider { Centre = Vector3.Up * height / 2, Half = new(0.25f, height / 2, 0.1f), Passable = true });
        }
    }
}
