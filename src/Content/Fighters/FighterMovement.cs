namespace Zarvel.Content;

/// <summary>
/// The components that make a fighter run, slide, take cover and lean out. Their order matters:
/// the stance clears the slide bits on arrival before the slides start the next move of a chain;
/// the path follower drops its old path before the slides count the new one as begun, and sets its motion before that is applied;
/// the stance takes a new shoulder before the corner snapping walks to that side;
/// the aim keeper asks where the camera has followed the pivot to before the sight notes where the pivot is now.
/// </summary>
public static class FighterMovement
{
    public static void AddTo(FighterRig rig)
    {
        rig.Add(
            // Only its owner moves a person's capsule, so the gates of each machine hold back nobody but its own player.
            new CharacterController { AlsoMeets = rig.IsBot ? LayerMask.None : LayerMask.Of(GameLayers.Gate) },
            new NetworkTransform { OwnerDecides = !rig.IsBot },
            new NetworkTransform { OwnerDecides = !rig.IsBot, Target = rig.Character.SceneObject },
            new ObstacleDetection(),
            new NearBodyHider { Eyes = rig.CameraTarget, Model = rig.CharacterParent },
            new PlayerFloorTypeDetector { RaycastMask = Values.Mask("PlayerFloorTypeDetector._raycastMask") });
        if (rig.IsBot)
            AddForBot(rig);
        else
            AddForPerson(rig);
    }

    static LayerMask Walls => Values.Mask("PlayerStance._wallRaycastMask");

    static void AddForPerson(FighterRig rig)
    {
        var (look, body) = (rig.CameraContainer, rig.Character);
        rig.Add(
            new LocalPlayerStance
            {
                CameraContainer = look, CharacterContainer = body, WallCheckTransform = rig.WallCheck, WallRaycastMask = Walls,
            },
            new LocalPlayerPathFollower { CharacterContainer = body },
            new LocalPlayerMovementController { LookDirectionContainer = look, Character = body },
            new LocalPlayerSlidesController { CameraContainer = look },
            new PlayerDodgesController { CameraContainer = look, WallsMask = Values.Mask("PlayerDodgesController._wallsMask") },
            new PlayerVaultController { VaultObstaclesMask = Values.Mask("LocalPlayerMovementController._vaultObstaclesMask") },
            new CoverSearch { CameraContainer = look, WallsMask = Values.Mask("CoverSearch._wallsMask") },
            new CoverSearchDebugView(),
            new LocalPlayerCoverCornerSnapping(),
            new LocalPlayerLeanOutController { CameraContainer = look, CharacterContainer = body },
            new LocalPlayerCameraController { CameraContainer = look, CharacterContainer = body },
            new LocalPlayerAimKeeper { CameraContainer = look },
            new LocalPlayerSight { CameraContainer = look },
            new PlayerMovingPlatformController());
    }

    static void AddForBot(FighterRig rig)
    {
        var (look, body) = (rig.CameraContainer, rig.Character);
        rig.Add(
            new Agent { Enabled = false, Turns = false, Priority = 40 },
            new BotPlayerStance
            {
                CameraContainer = look, CharacterContainer = body, WallCheckTransform = rig.WallCheck, WallRaycastMask = Walls,
            },
            new BotPlayerPathFollower { CharacterContainer = body },
            new BotMovementController { LookDirectionContainer = look, Character = body },
            new BotPlayerSlidesController { CameraContainer = look },
            new BotCoverCornerSnapping(),
            new BotPlayerLeanOutController { CharacterContainer = body });
    }
}
