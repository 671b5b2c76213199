namespace Zarvel.Game.Menus;

/// <summary>Starts the segment on its object as soon as there is a local fighter.</summary>
public sealed class OnStarGameTutorialTrigger : Component
{
    TutorialSegment Segment => field ??= SceneObject.Need<TutorialSegment>();

    protected override void OnEnabled() => Segment.OnTutorialSegementReady += OnSegmentReady;

    protected override void OnDisabled() => Segment.OnTutorialSegementReady -= OnSegmentReady;

    void OnSegmentReady() => Run(StartWithPlayer());

    IEnumerator<Wait> StartWithPlayer()
    {
        yield return Wait.Until(() => LocalPlayerTeamController.LocalController is not null);
        Segment.ForceStart();
    }
}

/// <summary>A volume that starts a segment, once, when somebody stands in it and no other segment runs.</summary>
public sealed class TutorialTrigger : Component, ITriggerStay
{
    public TutorialSegment? Segment;

    public void TriggerStay(Collider other)
    {
        if (TutorialManager.CurrentSegment is not null || Segment is null)
            return;

        Log.Info("stay");
        Segment.ForceStart();
        SceneObject.Active = false;
    }
}

/// <summary>Marks a volume that the player is asked to go to.</summary>
public sealed class TutorialArea(Collider collider) : Component
{
    public Collider Collider => collider;
}

/// <summary>Marks what shows him the way there.</summary>
public sealed class TargetPointer : Component;

/// <summary>Has the HUD's arrow point at its object while that is shown, since whoever runs past it sees no other sign of it.</summary>
public sealed class PointedAt : Component
{
    protected override void OnEnabled() => Post(new RegisterTransformToPointEvent(SceneObject));

    protected override void OnDisabled() => Post(new UnRegisterTransformToPointEvent(SceneObject));
}
