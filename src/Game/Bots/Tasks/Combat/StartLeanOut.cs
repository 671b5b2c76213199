namespace Zarvel.Game.Bots;

/// <summary>Leans the bot out of its cover. It stays out until <see cref="StopLeanOut"/>.</summary>
public sealed class StartLeanOut : TreeAction
{
    /// <summary>Whole lean-outs a second.</summary>
    const float Speed = 5;

    BotPlayerLeanOutController LeanOut => field ??= SceneObject.Need<BotPlayerLeanOutController>();

    protected override TreeStatus OnUpdate()
    {
        LeanOut.SetDragLeanOut(LeanOut.DragLeanOut + Time.Delta * Speed);
        return LeanOut.DragLeanOut >= 1 ? TreeStatus.Success : TreeStatus.Running;
    }
}
