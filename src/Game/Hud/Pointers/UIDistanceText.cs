namespace Zarvel.Game.Hud;

/// <summary>A distance in whole units.</summary>
public sealed class UIDistanceText : Component
{
    public required Label _distanceText;

    public void UpdateDistance(int distance) => _distanceText.Set($"{distance}");
}
