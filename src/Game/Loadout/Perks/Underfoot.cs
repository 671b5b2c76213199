namespace Zarvel.Game.Loadout;

/// <summary>Finds the spot on which a fighter puts something down.</summary>
static class Underfoot
{
    const float Lift = 0.5f;
    const float Reach = 2;

    /// <summary>None when he stands on no floor.</summary>
    public static Vector3? Of(SceneObject fighter, LayerMask floor) =>
        Physics.Cast(fighter.Position + Vector3.Up * Lift, -Vector3.Up, Reach, floor) is { Found: true } hit ? hit.Point : null;
}
