namespace Zarvel.Game.Bots;

/// <summary>Takes the bot back behind its cover.</summary>
public sealed class StopLeanOut : TreeAction
{
    BotPlayerLeanOutController LeanOut => field ??= SceneObject.Need<BotPlayerLeanOutController>();

    protected override TreeStatus OnUpdate()
    {
        LeanOut.SetDragLeanOut(0);
        return TreeStatus.Success;
    }
}
