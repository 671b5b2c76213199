namespace Zarvel.Game.Input;

/// <summary>Sums the pixels that a finger has gone left or right since it last turned round; a jitter is no turn.</summary>
public sealed class DistanceInDirectionTracker
{
    const float TurnInches = 0.03f;

    float _distanceTraveledLeft;
    float _distanceTraveledRight;

    public float Distance => _distanceTraveledLeft + _distanceTraveledRight;

    public void Reset() => _distanceTraveledLeft = _distanceTraveledRight = 0;

    public void Add(float pixels)
    {
        var turn = ScreenUtils.InchesToPixels(TurnInches);
        if (pixels < 0 && (_distanceTraveledLeft -= pixels) > turn)
            _distanceTraveledRight = 0;
        if (pixels > 0 && (_distanceTraveledRight += pixels) > turn)
            _distanceTraveledLeft = 0;
    }
}
