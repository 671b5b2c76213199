namespace Zarvel.Game.Core;

/// <summary>On a button: a click asks its screen to go back, as the back key does.</summary>
public sealed class ActivityBackButton : Component
{
    [Inject] Activity _activity = null!;

    protected override void OnStarted() => SceneObject.Need<Button>().Clicked += _activity.Back;
}
