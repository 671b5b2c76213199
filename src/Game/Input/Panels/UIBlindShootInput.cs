namespace Zarvel.Game.Input;

/// <summary>Fires over a cover without looking while its key is held. Not built yet: the two-finger swipe that does the same.</summary>
public sealed class UIBlindShootInput : Component, IFrameStep
{
    const string Key = "F";

    [Inject] ActivityManager _activityManager = null!;

    /// <summary>Whether two fingers are making the gesture, so that neither may lean out.</summary>
    public bool InputInUse => false;

    protected override void OnDisabled() => Post(new BlindShootEndInputEvent());

    public void FrameStep()
    {
        if (Controls.Pressed(Key) && !_activityManager.HasActivity())
            Post(new BlindShootStartInputEvent());
        if (Controls.Released(Key))
            Post(new BlindShootEndInputEvent());
    }
}
