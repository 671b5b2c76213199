namespace Zarvel.Game.Bots;

/// <summary>
/// Weighs the free covers near the bot that shield it from a target, and writes the best: the least way to walk,
/// the nearest to a wanted distance from the target, and with the wanted view of him. It fails when there is none.
/// </summary>
public sealed class LookForFightingCover : TreeAction
{
    /// <summary>What must be in the line of fire from the new cover.</summary>
    public enum View
    {
        /// <summary>Nothing: the bot only wants to hide.</summary>
        None,

        /// <summary>The target whenever he stands.</summary>
        Standing,

        /// <summary>The target even when he ducks, which takes a way round his cover.</summary>
        Flank,
    }

    const float DuckedHeight = 0.6f;

    /// <summary>Neither a cover nor the way to it may come nearer to the target than this.</summary>
    const float LeastDistanceToTarget = 3.5f;

    /// <summary>Up to this much is added by chance, so that bots do not always meet the same fight in the same way.</summary>
    const float Whim = 3;

    /// <summary>The place at which the bot stands already is no new cover.</summary>
    const float LeastWalk = 1;

    readonly Shared<SceneObject?> _target = new();
    readonly Shared<Vector3> _outCoverPosition = new();
    readonly Shared<float> _range = 8;
    readonly Shared<float> _distanceToTarget = 10;
    [TreeValue] readonly View _view = View.Standing;

    /// <summary>What a unit of walking weighs against a unit off the wanted distance.</summary>
    readonly Shared<float> _walkWeight = 1;

    [Inject] readonly SpaceReservation _spaceReservation = null!;

    readonly List<ICover> _covers = [];

    BotVisionSense Vision => field ??= SceneObject.Need<BotVisionSense>();

    protected override void OnLoad() => Scenes.FindAll(_covers);

    protected override TreeStatus OnUpdate()
    {
        if (_target.Value is not { } target)
            return TreeStatus.Failure;

        Span<CoverPost> room = stackalloc CoverPost[CoverPost.MostPerFace];
        var (here, threat) = (SceneObject.Position, target.Position);
        var least = float.PositiveInfinity;
        foreach (var cover in _covers)
        {
            if (cover is Component { IsLive: false } || !IsNear(cover, here))
                continue;

            foreach (ref readonly var face in cover.Faces.AsSpan())
            {
                foreach (var post in CoverPost.Of(face, room))
                {
                    var cost = Cost(post, here, threat);
                    if (cost < least && IsUsable(post, threat))
                        (least, _outCoverPosition.Value) = (cost, post.Stand);
                }
            }
        }
        return SuccessIf(float.IsFinite(least));
    }

    bool IsNear(ICover cover, Vector3 here)
    {
        const float largestHalfWidth = 3;
        return Vector3.Distance(cover.Position, here) <= _range.Value + largestHalfWidth;
    }

    float Cost(CoverPost post, Vector3 here, Vector3 threat)
    {
        var walk = Vector3.Distance(here, post.Stand);
        if (walk < LeastWalk || walk > _range.Value || !post.Shields(threat) || PassesClose(here, post.Stand, threat))
            return float.PositiveInfinity;

        // Only who hides gives up ground: a long rifle would otherwise back away from every fight.
        var wanted = _view == View.None ? _distanceToTarget.Value : Math.Min(_distanceToTarget.Value, Vector3.Distance(here, threat));
        return _walkWeight.Value * walk + Math.Abs(Vector3.Distance(post.Stand, threat) - wanted) + Whim * App.Current.Random.Value;
    }

    static bool PassesClose(Vector3 from, Vector3 to, Vector3 threat)
    {
        var way = to - from;
        var share = Vector3.Dot(threat - from, way) / way.LengthSquared();
        return share > 0 && Vector3.Distance(from + way * Math.Min(share, 1), threat) < LeastDistanceToTarget;
    }

    bool IsUsable(CoverPost post, Vector3 threat)
    {
        var aim = threat + Vector3.Up * (_view == View.Flank ? DuckedHeight : CoverPost.ShoulderHeight);
        return (_view == View.None || !Vision.IsBlocked(post.Muzzle, aim))
            && !_spaceReservation.IsOccupiedByPlayerOrPawn(post.Stand, SceneObject.Id);
    }
}
