namespace Zarvel.Game.Combat;

/// <summary>The wave of a scan as the picture shows it now. It belongs on the scene's <see cref="PostProcessing"/> object.</summary>
public sealed class WorldScanSettings : Component
{
    public Vector3 ScanOrigin { get; private set; }
    public float ScanSpeed { get; init; } = 1;
    /// <summary>The radius of its front.</summary>
    public float ScanDist { get; private set; }
    public float ScanWidth { get; init; } = 1;
    /// <summary>Its colours from the tail to the front.</summary>
    public Gradient? OverlayRampTex { get; private set; }
    public Colour OverlayColor { get; private set; } = Colour.White;

    public bool IsActive => IsLive && OverlayRampTex is not null;

    public void StartScan(Vector3 origin) => (Enabled, ScanOrigin, ScanDist) = (true, origin, 0);

    public void StopScan() => Enabled = false;

    public void SerColor(Colour color) => OverlayColor = color;

    public void SetTexture(Gradient texture) => OverlayRampTex = texture;

    public void UpdateScan(float distance) => ScanDist = distance;
}
