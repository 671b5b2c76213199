/*
 * Switches off contact between the ball's pickup collider and one fighter's colliders; Ignore
 * starts this, and Check, called each frame, ends it when the time is over.
 */
namespace Zarvel.Game.Match;

/// <summary>Keeps the fighter who has just lost the ball from picking it up again at once.</summary>
public sealed class IgnoreBallCollisionForSeconds(Collider ballCollider, float ignoreDuration)
{
    readonly List<Collider> _ignoredColliders = [];
    float _ignoreStartTime;

    public void Ignore(PlayerTeamController fighter)
    {
        // The former fighter's colliders must be restored while the list still holds them.
        StopIgnore();
        fighter.SceneObject.GetAll(_ignoredColliders, In.Children, inactive: true);
        foreach (var collider in _ignoredColliders)
            Physics.IgnorePair(ballCollider, collider);
        _ignoreStartTime = Time.Now;
    }

    public void Check()
    {
        if (Time.Now - _ignoreStartTime > ignoreDuration)
            StopIgnore();
    }

    public void StopIgnore()
    {
        foreach (var collider in _ignoredColliders)
            Physics.IgnorePair(ballCollider, collider, ignore: false);
        _ignoredColliders.Clear();
    }
}
