using Cell = (int X, int Y, int Z);

namespace Zarvel.Game.Standalone.Ranges;

/// <summary>A band of distances around a ray's origin, with the nearest grid cell in it that the ray meets and that it misses.</summary>
public sealed class RangeData
{
    public required MovementSettingsSO.MovementArea Data { get; set; }

    /// <summary>How many candidates there were in the last sort that gave this band a met cell.</summary>
    public int AllInteresections { get; private set; }

    /// <summary>How many missed cells fell into this band.</summary>
    public int PointsInRange { get; private set; }

    public int InteresectionsFound { get; private set; }
    public Cell ClosestInteresction { get; private set; }
    public Cell ClosestPoint { get; private set; }

    /// <summary>For the caller's own use.</summary>
    public List<Cell>? PositionsInrange { get; set; }

    public void ResetData()
    {
        AllInteresections = PointsInRange = InteresectionsFound = 0;
        ClosestInteresction = ClosestPoint = default;
    }

    public void AddInteresection(Cell newIntersection, Vector3 referecnePoint, int all)
    {
        AllInteresections = all;
        if (InteresectionsFound++ == 0 || Distance(newIntersection, referecnePoint) < Distance(ClosestInteresction, referecnePoint))
            ClosestInteresction = newIntersection;
    }

    public void AddClosestPoint(Cell newClosestPoint, Vector3 position)
    {
        if (PointsInRange++ == 0 || Distance(newClosestPoint, position) < Distance(ClosestPoint, position))
            ClosestPoint = newClosestPoint;
    }

    public static List<RangeData>? CreateRangeList(IEnumerable<MovementSettingsSO.MovementArea>? movementAreas)
    {
        if (movementAreas is null)
            Log.Error("Movement area cannot be null");
        return movementAreas?.Select(area => new RangeData { Data = area }).ToList();
    }

    public static void ResetData(List<RangeData> rangeData) => rangeData.ForEach(band => band.ResetData());

    /// <summary>Sorts cells into the bands, on top of what these hold. A cell that fits none goes to the first.</summary>
    public static void GetRangeData(List<RangeData> rangeData, IReadOnlyCollection<Cell> avSpaces, (Vector3 Origin, Vector3 Direction) ray)
    {
        foreach (var cell in avSpaces)
        {
            var met = Utilities.RayInteresectsBox(new(cell.X, cell.Y, cell.Z), ray.Origin, ray.Direction);
            var band = rangeData[LastHolding(Distance(cell, ray.Origin), rangeData, area => area.Range, overFreeRunZones: met)];
            if (met)
                band.AddInteresection(cell, ray.Origin, avSpaces.Count);
            else
                band.AddClosestPoint(cell, ray.Origin);
        }
    }

    /// <summary>The band of a joystick's magnitude; 0 if none holds it.</summary>
    public static int GetRangeIndex(float realMagnitude, List<RangeData> ranges) =>
        LastHolding(realMagnitude, ranges, area => area.JoystikRange, overFreeRunZones: false);

    /// <summary>The met cell, or else the missed one, of the first band from the offset on that reaches the magnitude.</summary>
    public static (bool Found, Cell Cell, int Index) GetPositionFromMagnitude(float realMagnitude, int rangeOffset, List<RangeData> ranges)
    {
        if (rangeOffset >= ranges.Count)
        {
            Log.Error("When looking for position frm magnitude range offset cannot exeed range list count");
            return default;
        }

        var index = Math.Max(0, ranges.FindIndex(rangeOffset, band => realMagnitude > 0 && realMagnitude <= band.Data.JoystikRange));
        var (found, cell) = GetPositionFromRange(index, ranges, ranges[index].InteresectionsFound > 0);
        return (found, cell, index);
    }

    public static (bool Found, Cell Cell) GetPositionFromRange(int RangeDataIdex, List<RangeData> ranges, bool ChooseInteresection)
    {
        if (RangeDataIdex >= ranges.Count)
        {
            Log.Error($"You are trying to Check Range that dosent exist.RangeDataIdex {RangeDataIdex} and Range Count is {ranges.Count}");
            return default;
        }

        var band = ranges[RangeDataIdex];
        return ChooseInteresection ? (band.InteresectionsFound > 0, band.ClosestInteresction) : (band.PointsInRange > 0, band.ClosestPoint);
    }

    public static bool ContainsPosition(Cell position, List<RangeData> rangeData) =>
        rangeData.Exists(band => band.ClosestInteresction == position || band.ClosestPoint == position);

    /// <param name="overFreeRunZones">Whether the band after a free-run zone begins where that zone begins.</param>
    static int LastHolding(float value, List<RangeData> bands, Func<MovementSettingsSO.MovementArea, float> bound, bool overFreeRunZones)
    {
        var (index, lower) = (0, 0f);
        for (var i = 0; i < bands.Count; i++)
        {
            var area = bands[i].Data;
            if (lower < value && value <= bound(area))
                index = i;
            if (!(overFreeRunZones && area.FreeRunZone))
                lower = bound(area);
        }
        return index;
    }

    static float Distance(Cell cell, Vector3 point) => Vector3.Distance(new(cell.X, cell.Y, cell.Z), point);
}
