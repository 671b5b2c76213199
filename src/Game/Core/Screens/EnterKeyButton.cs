namespace Zarvel.Game.Core;

/// <summary>On the button that leads on from a screen: Enter clicks it while that screen is the top one.</summary>
public sealed class EnterKeyButton : Component, IFrameStep
{
    [Inject] Activity _activity = null!;

    public void FrameStep()
    {
        if (_activity.State == ActivityState.Resumed && Controls.Pressed("Enter"))
            SceneObject.Need<Button>().Click();
    }
}
