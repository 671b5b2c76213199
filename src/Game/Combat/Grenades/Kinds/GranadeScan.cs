namespace Zarvel.Game.Combat;

/// <summary>Marks the thrower's enemies in its reach, through walls.</summary>
public sealed class GranadeScan : GranadeBase
{
    const float MarkSeconds = 5;

    public override void Use()
    {
        if (NotServer())
            return;
        DeployScan();
        SendExplosionReq();
        base.Use();
    }

    void DeployScan()
    {
        if (Scenes.Find<TeamManager>()?.GetPlayer(OwnerNetId) is not { } thrower)
            return;

        foreach (var collider in CollidersInReach())
        {
            if (collider.Get<PlayerVisibilityComponent>(In.Parents) is { } fighter && fighter.TeamId != thrower.TeamId)
                Post(new ServerSetVisibilityTimeEvent(fighter, MarkSeconds, Scan: true));
        }
    }
}
