namespace Zarvel.Game.Core;

/// <summary>Fades its graphic, and not the children.</summary>
public sealed class DoImageFade : TweenEffectBehaviour
{
    public float _endValue;

    protected override Tween CreateTween(float duration) => SceneObject.Need<Graphic>().OpacityTo(_endValue, duration);
}
