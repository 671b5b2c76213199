namespace Zarvel.Game.Core;

/// <summary>Turns its object; a widget turns by the z angle.</summary>
public sealed class DoRotate : TweenEffectBehaviour
{
    public Vector3 _endValue;
    public RotateMode _rotateMode;

    public enum RotateMode
    {
        ShortestWay,

        /// <summary>Every degree counts, so 360 is a whole turn.</summary>
        WholeWay,
    }

    protected override Tween CreateTween(float duration)
    {
        var widget = Get<Widget>();
        var start = widget is null ? SceneObject.LocalAngles : new Vector3(0, 0, widget.Rotation);
        var end = _endValue;
        if (_rotateMode == RotateMode.ShortestWay && !_relative)
        {
            for (var axis = 0; axis < 3; axis++)
                end[axis] = start[axis] + Maths.DeltaAngle(start[axis], end[axis]);
        }

        return widget?.RotateTo(end.Z, duration)
            ?? Tween.To(() => start, angles => SceneObject.LocalAngles = angles, end, duration, SceneObject);
    }
}
