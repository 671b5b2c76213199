/*
 * Makes a widget transparent and fades it to full, at creation or on each enabling as _mode
 * selects.
 */
namespace Zarvel.Game.Core;

/// <summary>Fades its widget in after a delay.</summary>
public sealed class UICanvasGroupFadeInEffect : Component
{
    public float _fadeInTimer = 0.25f;
    public float _fadeInDelay = 1;
    public Ease _ease = Ease.OutQuad;
    public FadeMode _mode;
    public bool _tweenIndependentUpdateMode;

    public enum FadeMode
    {
        OnEveryEnabling,
        OnceAtCreation,
    }

    public void Fade()
    {
        var group = SceneObject.Need<Widget>();
        // An earlier fade may still be waiting or running, and would compete with this one for
        // Alpha.
        Tween.Kill(group);
        // Cleared before the delay, so the widget stays unseen while waiting.
        group.Alpha = 0;
        group.FadeTo(1, _fadeInTimer).After(_fadeInDelay).With(_ease).InRealTime(_tweenIndependentUpdateMode);
    }

    protected override void OnCreated()
    {
        if (_mode == FadeMode.OnceAtCreation)
            Fade();
    }

    protected override void OnEnabled()
    {
        if (_mode == FadeMode.OnEveryEnabling)
            Fade();
    }
}
