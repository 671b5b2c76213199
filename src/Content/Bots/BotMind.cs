namespace Zarvel.Content;

/// <summary>The components with which a bot sees and thinks.</summary>
public static class BotMind
{
    public static void AddTo(FighterRig rig) => rig.Add(
        new TreeRunner(),
        new BotController(),
        new ApplyBehaviourTreeForGameMode { BotBehaviourTreeMap = Values.Get<BotBehaviourTreeMap>() },
        new BotLookAroundController(),
        new BotVisionSense
        {
            VisibilityLayerMask = Values.Mask("BotVisionSense._visibilityLayerMask"),
            VisibilityBlockerLayerMask = Values.Mask("BotVisionSense._visibilityBlockerLayerMask"),
            RaycastBothDirections = Values.Named<bool>("_raycastBothDirections", nameof(BotVisionSense)),
            TriggersBlock = true,
        });
}
