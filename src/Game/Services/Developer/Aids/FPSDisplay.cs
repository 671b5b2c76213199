namespace Zarvel.Game.Services;

/// <summary>Shows how often a second the game is stepped, smoothed over some ten frames.</summary>
public sealed class FPSDisplay : Component, IFrameStep
{
    const float Smoothing = 0.1f;

    public required Label _label;
    public bool _showFps;

    float _deltaTime;

    public void FrameStep()
    {
        // While time stands still the rate would grow without end.
        if (!_showFps || Time.Delta == 0)
            return;

        _deltaTime += (Time.Delta - _deltaTime) * Smoothing;
        _label.Set($"fps: {(int)MathF.Round(1 / _deltaTime)}, ms: {_deltaTime * 1000}");
    }
}
