namespace Zarvel.Game.Input;

/// <summary>The ring that takes the crosshair's place during a reload.</summary>
public sealed class UICrosshairReloadProgress : Component
{
    public required Panel _progress;

    public void SetProgress(float progressNormalized) => _progress.Fill = progressNormalized;
}
