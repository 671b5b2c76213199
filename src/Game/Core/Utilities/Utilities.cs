using System.Reflection;
using DescriptionAttribute = System.ComponentModel.DescriptionAttribute;

namespace Zarvel.Game.Core;

/// <summary>Geometry and lookups that belong to no subsystem.</summary>
public static partial class Utilities
{
    /// <summary>Where a marker stands for a point of the world: never off the screen, and at its foot when the point is behind.</summary>
    public static Vector3 ScreenWorldPosition(Camera camera, Vector3 worldPosition, Vector2 uiElementSize, bool snapToSides)
    {
        var seen = camera.ToScreen(worldPosition);
        Vector2 place = Vector2.Clamp(seen.XY, Vector2.Zero, Screen.Size), most = Screen.Size - uiElementSize;
        if (seen.Z < 0)
            place = new Vector2(Screen.Width - place.X, 0);
        place = Vector2.Max(Vector2.Min(place, most), uiElementSize);
        if (seen.Z < 0 && snapToSides)
            place.X = place.X >= most.X ? most.X : uiElementSize.X;
        return new Vector3(place, seen.Z);
    }

    /// <summary>The grid cell of a point. The tenth keeps points on a cell's border from falling either way by rounding.</summary>
    public static (int X, int Y, int Z) ConvertToVectorInt(Vector3 vector) =>
        (Maths.RoundToInt(vector.X + 0.1f), Maths.RoundToInt(vector.Y + 0.1f), Maths.RoundToInt(vector.Z + 0.1f));

    public static List<(int X, int Y, int Z)> ConvertToVectorInt(IEnumerable<Vector3> vectors) => [.. vectors.Select(ConvertToVectorInt)];

    /// <summary>Switches off every button of the loaded scenes, hidden ones too, and returns them.</summary>
    public static List<Button> DisableAllButtons() => SwitchAllButtons(on: false);

    public static List<Button> EnableAllButtons() => SwitchAllButtons(on: true);

    /// <summary>Whether a ray meets the box of size 1 around a point.</summary>
    public static bool RayInteresectsBox(Vector3 point, Vector3 origin, Vector3 direction)
    {
        var a = (point - new Vector3(0.5f) - origin) / direction;
        var b = (point + new Vector3(0.5f) - origin) / direction;
        var enters = Vector3.MinNumber(a, b);
        var leaves = Vector3.MaxNumber(a, b);
        return MathF.Max(MathF.Max(enters.X, enters.Y), MathF.Max(enters.Z, 0)) <= MathF.Min(leaves.X, MathF.Min(leaves.Y, leaves.Z));
    }

    /// <summary>Angles count from up towards right. A negative arc allows every direction.</summary>
    public static bool VectorAngleInArc(Vector2 vector, float requiredAngle, float requiredArc)
    {
        if (vector == Vector2.Zero)
            return false;
        if (requiredArc is not >= 0)
            return true;

        var off = Maths.DeltaAngle(vector.OnFloor.Yaw, requiredAngle);
        return off >= -requiredArc / 2 && off < requiredArc / 2;
    }

    public static float GetFullPathDistance(Vector3 startpos, IReadOnlyList<Vector3> path)
    {
        float distance = 0;
        for (var i = 0; i < path.Count; i++)
            distance += Vector3.Distance(i == 0 ? startpos : path[i - 1], path[i]);
        return distance;
    }

    /// <summary>Wraps a value into an interval.</summary>
    public static float Normalize(float value, float start, float end) =>
        value - (end - start) * MathF.Floor((value - start) / (end - start));

    public static T? GetAttributeOfType<T>(Enum enumVal) where T : Attribute =>
        enumVal.GetType().GetField(enumVal.ToString())?.GetCustomAttribute<T>();

    public static string GetEnumDescription<T>(T value) =>
        value is Enum known ? GetAttributeOfType<DescriptionAttribute>(known)?.Description ?? "" : "";

    static List<Button> SwitchAllButtons(bool on)
    {
        var buttons = Scenes.FindAll<Button>();
        buttons.ForEach(button => button.Interactable = on);
        return buttons;
    }
}
