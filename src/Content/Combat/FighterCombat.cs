namespace Zarvel.Content;

/// <summary>The components with which a fighter lives, sees, shoots and throws.</summary>
public static class FighterCombat
{
    static LayerMask Targets => Values.Mask("PlayerShootingController._shootRaycastMask");

    public static void AddTo(FighterRig rig)
    {
        var visibility = new PlayerVisibilityComponent();
        rig.Add(new PlayerVitals(), visibility);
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
            _cameraContainer = rig.CameraContainer,
        };
        rig.Add(new LocalPlayerWeaponController(), shooting, new LocalPlayerThrower(), new VisibilityTracker { _playerTeam = visibility });
    }
}
