using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Game.Player;

/// <summary>
/// Sits beside a model's animator and answers what its clips call: footsteps, the slide's sound, the release of a grenade.
/// </summary>
public sealed class PlayerAnimationsEventsHandler : Component
{
    const float ShortestStepSeconds = 0.1f;

    PlayerFloorTypeDetector? _floorTypeDetector;
    int _instanceId;
    bool _sliding;
    float _lastFootStepSoundTime = float.NegativeInfinity;

    public Emitter? ConcreteSoundEmitter { get; init; }
    public Emitter? MetalSoundEmitter { get; init; }
    public Emitter? SlideSoundEmitter { get; init; }

    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e) => _sliding |= e.SceneObjectId == _instanceId;

    [Subscribe]
    public void OnSlideStopped(SlideStoppedEvent e)
    {
        if (e.SceneObjectId != _instanceId)
            return;

        SlideSoundEmitter?.Stop();
        _sliding = false;
    }

    public void OnFootstepEvent()
    {
        if (Time.Now - _lastFootStepSoundTime < ShortestStepSeconds)
            return;

        _lastFootStepSoundTime = Time.Now;
        (_floorTypeDetector?.CurrentFloorType == "FloorMetal" ? MetalSoundEmitter : ConcreteSoundEmitter)?.Play();
    }

    public void OnSlideEvent()
    {
        // The events of a slide are only posted where it is steered; the animator tells of it everywhere.
        if (_sliding || Get<Animator>()?.GetInteger(Param.Move) == (int)BodyMove.Slide)
            SlideSoundEmitter?.Play();
    }

    public void OnGrenadeThrow() => Post(new GrenadeThrowAnimationEvent(_instanceId));

    public void OnGrenadeThrowEnd() => Post(new GrenadeThrowEndAnimationEvent(_instanceId));

    protected override void OnCreated()
    {
        _floorTypeDetector = Get<PlayerFloorTypeDetector>(In.Parents);
        _instanceId = SceneObject.Root.Id;
    }

    protected override void OnEnabled() => Register(this);

    protected override void OnDisabled() => UnRegister(this);
}
