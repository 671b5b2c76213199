namespace Zarvel.Game.Core;

/// <summary>Fades its widget with all below it.</summary>
public sealed class DoCanvasGroupFade : TweenEffectBehaviour
{
    public float _endValue;

    protected override Tween CreateTween(float duration) => SceneObject.Need<Widget>().FadeTo(_endValue, duration);
}
