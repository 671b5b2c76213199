/*
 * Paints all renderers in the hit colour at each hit and fades them back to the normal one. It
 * listens to the target only while enabled.
 */
namespace Zarvel.Game.Menus;

/// <summary>Lets the target on its object flash when it is hit.</summary>
public sealed class TutorialTargetTweenColorOnHit : Component
{
    public required Colour _hitColor;
    public required Renderer[] _renderers;
    public float _duration = 0.2f;
    public Ease _ease = Ease.OutSine;

    Colour _defaultColor;

    TargetTutorial Target => field ??= SceneObject.Need<TargetTutorial>();

    /// <summary>
    /// The first renderer's colour serves as the normal one for all of them.
    /// </summary>
    protected override void OnCreated() => _defaultColor = _renderers[0].Material.Colour;

    protected override void OnEnabled() => Target.OnHit += Flash;

    protected override void OnDisabled()
    {
        Target.OnHit -= Flash;
        // The fade must end before the repaint, or it would go on painting over the normal colour.
        Tween.Kill(this);
        Paint(_defaultColor);
    }

    void Flash()
    {
        Tween.Kill(this);
        Paint(_hitColor);
        Tween.To(() => _hitColor, Paint, _defaultColor, _duration, this).With(_ease);
    }

    void Paint(Colour colour)
    {
        foreach (var renderer in _renderers)
            renderer.Material.Colour = colour;
    }
}
