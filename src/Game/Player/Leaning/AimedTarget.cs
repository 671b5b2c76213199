namespace Zarvel.Game.Player;

/// <summary>Whom a person aims at, also while his own cover hides that one from him.</summary>
sealed class AimedTarget(LocalPlayerSight sight, PlayerTeamController ownTeam)
{
    /// <summary>In degrees, from whom his cover hides, or from where he last aimed at him. Beyond it he means something else.</summary>
    const float WidestMiss = 5;

    Collider? _target;
    Vector3 _lastSeen;

    /// <summary>Whether the target was out of sight when it was last looked for.</summary>
    public bool IsHidden { get; private set; }

    public void Forget() => _target = null;

    /// <summary>Where the target is for somebody who looks that way; none if he aims at nobody.</summary>
    public Vector3? Find(Vector3 eye, Vector3 way)
    {
        var hit = sight.Look((eye, way));
        IsHidden = !LocalPlayerSight.IsFighter(hit);
        if (!IsHidden)
        {
            (_target, _lastSeen) = (hit.Collider, hit.Point);
            return _lastSeen;
        }

        if (!sight.IsOwnCover(hit) || !_target.Exists())
            return null;

        if (IsGivenAway(_target) && Means(_target.Bounds.Centre))
            _lastSeen = _target.Bounds.Centre;
        return Means(_lastSeen) ? _lastSeen : null;

        bool Means(Vector3 place) => Vector3.Angle(way, place - eye) <= WidestMiss;
    }

    /// <summary>Whether he can follow a hidden enemy, by the tag that shows while a team-mate sees him, or by a scan.</summary>
    bool IsGivenAway(Collider target) =>
        target.SceneObject.Root.Get<PlayerVisibilityComponent>() is { Visible: true } or { LocalVisibility: true } or { Scanned: true }
        && target.SceneObject.Root.Get<PlayerTeamController>() is { } fighter && fighter.IsEnemy(ownTeam);
}
