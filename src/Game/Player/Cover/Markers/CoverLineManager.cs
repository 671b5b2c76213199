namespace Zarvel.Game.Player;

/// <summary>Finds the nearest cover point of a cover, among the lines that the scene had at its first question.</summary>
public sealed class CoverLineManager
{
    List<CoverLine>? _lines;

    public CoverPoint? GetClosestCoverPoint(ICover cover, Vector3 position)
    {
        if (_lines is null)
            Scenes.FindAll(_lines = []);
        return _lines.Find(line => line.Cover == cover) is { } found ? FindClosestCoverPoint(found, position) : null;
    }

    public static CoverPoint? FindClosestCoverPoint(CoverLine line, Vector3 position) =>
        line.CoverPoints.MinBy(point => Vector3.Distance(point.CoverPosition, position));
}
