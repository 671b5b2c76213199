namespace Zarvel.Game.Core;

/// <summary>Swaps two items by squashing the one and unfolding the other.</summary>
public sealed class UITwoItemsScaleSwitch : Component
{
    const float HalfSeconds = 0.125f;

    public required Widget _first;
    public required Widget _second;
    Tween? _sequence;

    public void SwitchToFirst(bool instant) => SwitchTo(instant, _second, _first);

    public void SwitchToSecond(bool instant) => SwitchTo(instant, _first, _second);

    public void SwitchTo(bool instant, Widget from, Widget to)
    {
        _sequence?.Kill();
        _sequence = Tween.Sequence(this)
            .Append(from.ScaleXTo(0, HalfSeconds))
            .Call(() => (from.Active, to.Active) = (false, true))
            .Append(to.ScaleXTo(1, HalfSeconds));
        if (instant)
            _sequence.Kill(complete: true);
    }

    protected override void OnCreated() => SwitchToFirst(instant: true);
}
