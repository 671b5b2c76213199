/*
 * Scales the widget in X and Y if there is one, otherwise the object in all three axes.
 */
namespace Zarvel.Game.Core;

/// <summary>Scales its object or widget.</summary>
public sealed class DoScale : TweenEffectBehaviour
{
    public Vector3 _endValue;

    protected override Tween CreateTween(float duration) =>
        Get<Widget>()?.ScaleTo(new Vector2(_endValue.X, _endValue.Y), duration) ?? SceneObject.ScaleTo(_endValue, duration);
}
