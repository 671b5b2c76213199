namespace Zarvel.Game.Core;

/// <summary>Announces its screen's start and end on the bus, so that tutorials can wait for them.</summary>
public sealed class ActivityIdentity : Component
{
    public required string _activityId;
    Activity _activity = null!;

    public string ActivityId => _activityId;

    protected override void OnCreated()
    {
        _activity = SceneObject.Need<Activity>();
        _activity.OnStart += AnnounceStart;
        _activity.OnFinish += AnnounceEnd;
    }

    protected override void OnDestroyed()
    {
        _activity.OnStart -= AnnounceStart;
        _activity.OnFinish -= AnnounceEnd;
    }

    void AnnounceStart() => Post(new ActivityStart(this));

    void AnnounceEnd() => Post(new ActivityEnd(this));
}
