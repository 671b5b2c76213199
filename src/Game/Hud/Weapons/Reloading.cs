namespace Zarvel.Game.Hud;

/// <summary>What the ammunition widgets agree on.</summary>
static class Reloading
{
    /// <summary>With this little left, a reload counts as over.</summary>
    const float OverSeconds = 0.01f;

    /// <summary>How far a reload has come, or none outside one.</summary>
    public static float? Progress(float reloadTime, float remaining) =>
        remaining > OverSeconds ? 1 - Shares.Of(remaining, reloadTime) : null;
}
