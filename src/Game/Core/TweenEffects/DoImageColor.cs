namespace Zarvel.Game.Core;

/// <summary>Changes the colour of its graphic.</summary>
public sealed class DoImageColor : TweenEffectBehaviour
{
    public Colour _endValue;

    protected override Tween CreateTween(float duration) => SceneObject.Need<Graphic>().ColourTo(_endValue, duration);
}
