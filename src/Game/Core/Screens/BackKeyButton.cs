namespace Zarvel.Game.Core;

/// <summary>On the button that leaves a scene: the back key clicks it while no screen is open and no fade is under way.</summary>
public sealed class BackKeyButton : Component
{
    [Inject] ActivityManager _activityManager = null!;
    [Inject] FadePanel _fadePanel = null!;

    protected override void OnEnabled() => _activityManager.BackWithoutScreen += OnBack;

    protected override void OnDisabled() => _activityManager.BackWithoutScreen -= OnBack;

    void OnBack()
    {
        if (!_fadePanel.IsShown)
            SceneObject.Need<Button>().Click();
    }
}
