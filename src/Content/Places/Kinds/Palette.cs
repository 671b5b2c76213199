namespace Zarvel.Content;

/// <summary>The colours of a place by their roles.</summary>
sealed class Palette(IReadOnlyDictionary<string, string> hexByRole)
{
    /// <summary>Roles that take their colour from the thing or from where it stands.</summary>
    public const string OfBox = "Colour", Light = "Light", Window = "Window", Team = "Team", TeamGlow = "TeamGlow";

    /// <summary>The sRGB colour of a role, or of six hex digits.</summary>
    public Vector3 this[string role] =>
        Parse(hexByRole.GetValueOrDefault(role, role))
        ?? throw new DataException("colours.json", role, "this is no role and no RRGGBB.");

    public bool Knows(string role) =>
        role is OfBox or Light or Window or Team or TeamGlow || Parse(hexByRole.GetValueOrDefault(role, role)) is not null;

    public Palette With(IReadOnlyDictionary<string, string> others) =>
        new(others.UnionBy(hexByRole, colour => colour.Key).ToDictionary());

    static Vector3? Parse(string hex) => Colour.TryParse(hex, out var colour) ? colour.Rgb : null;
}
