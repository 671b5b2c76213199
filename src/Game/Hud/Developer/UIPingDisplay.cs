namespace Zarvel.Game.Hud;

/// <summary>Shows the time that a message takes to the server and back.</summary>
public sealed class UIPingDisplay : Component, IFrameStep
{
    public required Label _textLabel;

    int _displayedRttMs = -1;

    public void FrameStep()
    {
        var rttMs = (int)MathF.Round((NetworkManager.ServerConnection?.RoundTripSeconds ?? 0) * 1000);
        if (rttMs != _displayedRttMs)
            SetRttText(_displayedRttMs = rttMs);
    }

    public void SetRttText(int rttMs) => _textLabel.Set($"RTT: {rttMs}ms");
}
