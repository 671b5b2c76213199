namespace Zarvel.Game.Core;

/// <summary>On the button that leads on from a screen or a scene: Enter clicks it while no screen lies over it.</summary>
public sealed class EnterKeyButton : Component, IFrameStep
{
    [Inject] Activity? _activity = null;
    [Inject] ActivityManager _activityManager = null!;

    bool IsOnTop => _activity is null ? !_activityManager.HasActivity() : _activity.State == ActivityState.Resumed;

    public void FrameStep()
    {
        if (Controls.Pressed("Enter") && IsOnTop)
            SceneObject.Need<Button>().Click();
    }
}
