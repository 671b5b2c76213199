namespace Zarvel.Game.Combat;

/// <summary>Marks the thrower's enemies in its reach, through walls.</summary>
public sealed class GranadeScan : Granade
{
    const float MarkSeconds = 5;

    protected override void TakeEffect() => DeployScan();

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
