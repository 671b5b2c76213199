namespace Zarvel.Content;

/// <summary>The components that give a fighter his hero, his animation and his hit boxes.</summary>
static class FighterBody
{
    const float AnimatorSyncSeconds = 0.05f;

    public static void AddTo(FighterRig rig) => rig.Add(
        new ZarvelNetworkAnimator { ClientAuthority = !rig.IsBot, SyncInterval = AnimatorSyncSeconds },
        rig.IsBot
            ? new BotPlayerAnimationController { Eyes = rig.CameraTarget }
            : new LocalPlayerAnimationController { Eyes = rig.CameraTarget },
        new PlayerCollidersController(),
        rig.IsBot ? new BotHeroClassController() : new PlayerHeroClassController());
}
