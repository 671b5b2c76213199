/*
 * Adds a slide to the walk of the base class. OnStart decides once whether to slide, and a refusal
 * makes the first update fail. Otherwise the base walks the path, and the slide starts once when
 * little of it remains.
 */
namespace Zarvel.Game.Bots;

/// <summary>Runs to a point and slides the last stretch; fails at once when the bot does not feel like sliding.</summary>
public sealed class SlideToPosition : MoveToPosition
{
    const float MinDistanceRequiredToPerformSlide = 3;
    const float DistanceToStartSlide = 6;

    readonly Shared<float> _chanceToSlide = 0.5f;

    bool _canPerformSlide;
    bool _startedSlide;

    BotPlayerSlidesController Slides => field ??= SceneObject.Need<BotPlayerSlidesController>();

    protected override void OnStart()
    {
        _startedSlide = false;
        _canPerformSlide = Skill.SlidingEnabled
            && FlatDistanceTo(Goal) >= MinDistanceRequiredToPerformSlide
            && App.Current.Random.Value <= _chanceToSlide.Value;
        // Without this call the base's clock and path are not set up, so OnUpdate must return
        // before it reaches the base.
        if (_canPerformSlide)
            base.OnStart();
    }

    protected override TreeStatus OnUpdate()
    {
        if (!_canPerformSlide)
            return TreeStatus.Failure;

        var status = base.OnUpdate();
        if (status == TreeStatus.Running && !_startedSlide && PathFollower.NavMeshAgent.HasPath
            && PathFollower.RemainingDistance <= DistanceToStartSlide)
        {
            _startedSlide = true;
            Slides.SlideToPosition(Goal);
        }
        return status;
    }

    /// <summary>
    /// The base asks for the speed before the slide is started, so the slide's speed reaches the
    /// follower from the next update on.
    /// </summary>
    protected override float GetMovementSpeed() => _startedSlide ? Slides.SlideSpeed : base.GetMovementSpeed();
}
