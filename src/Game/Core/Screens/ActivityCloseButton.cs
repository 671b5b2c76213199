namespace Zarvel.Game.Core;

/// <summary>On a button: a click closes its screen.</summary>
public sealed class ActivityCloseButton : Component
{
    [Inject] Activity _activity = null!;

    protected override void OnStarted() => SceneObject.Need<Button>().Clicked += _activity.Finish;
}
