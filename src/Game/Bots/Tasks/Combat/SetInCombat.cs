namespace Zarvel.Game.Bots;

/// <summary>Marks the bot as fighting for as long as it runs; it never ends by itself.</summary>
public sealed class SetInCombat : TreeAction
{
    BotController Bot => field ??= SceneObject.Need<BotController>();

    protected override void OnStart() => Bot.InCombat = true;

    protected override TreeStatus OnUpdate() => TreeStatus.Running;

    protected override void OnEnd() => Bot.InCombat = false;
}
