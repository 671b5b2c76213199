namespace Zarvel.Game.Input;

/// <summary>Detects two quick presses of a movement key.</summary>
public sealed class ButtonDoubleTapDetector(IPhysicalInput input, string axisName, AxisButton.AxisContribution axisContribution)
{
    public const float DoubleTapTimeThreshold = 0.3f;

    readonly AxisButton _button = new(input, axisName, axisContribution, threshold: 0.1f);
    bool _tappedOnce;
    float _timeFromLastTap;

    public bool DoubleTapDetected { get; private set; }

    public void Update(float deltaTime)
    {
        _button.Update();
        DoubleTapDetected = _button.IsDown && _tappedOnce;
        if (_button.IsDown)
        {
            _tappedOnce = !_tappedOnce;
            _timeFromLastTap = 0;
        }
        else if (_timeFromLastTap > DoubleTapTimeThreshold)
        {
            _tappedOnce = false;
        }

        _timeFromLastTap += deltaTime;
    }
}
