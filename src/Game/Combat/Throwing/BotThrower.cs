namespace Zarvel.Game.Combat;

/// <summary>A bot's thrower: its grenades leave from its head.</summary>
public sealed class BotThrower : Thrower
{
    BodyPartCache Body => field ??= SceneObject.Need<PlayerTeamController>().Body;

    protected override void OnStartServer() => Body.OnChanged += AimFromHead;

    protected override void OnStopServer() => Body.OnChanged -= AimFromHead;

    void AimFromHead() => SetAimTransform(Body.Head);
}
