/*
 * Any armour left gives the armour colour outright. Otherwise the health picks a blend, from low
 * to medium below the middle mark and from medium to high above it.
 */
namespace Zarvel.Game.Hud;

/// <summary>The colour that tells what a hit has left of its victim.</summary>
public sealed record HealthToColorMapSO
{
    public Colour ArmorColor { get; init; } = Colour.Blue;
    public Colour HighHealthColor { get; init; } = Colour.White;
    public Colour MediumHealthColor { get; init; } = new(0, 1, 1);
    public Colour LowHealthColor { get; init; } = Colour.Red;
    public float MediumHealthPercentage { get; init; } = 0.5f;

    public Colour GetColor(VitalsChangeData hit) => GetColor(hit.ArmorAfter, hit.HealthAfter, hit.MaxHealth);

    public Colour GetColor(float armor, float health, float maxHealth)
    {
        if (armor > 0)
            return ArmorColor;

        var medium = MediumHealthPercentage * maxHealth;
        // With a maximum of 100 and a share of 0.5 the mark is 50: health 25 is halfway from low
        // to medium, 75 halfway from medium to high, and 50 is exactly medium.
        return health < medium
            ? Colour.Lerp(LowHealthColor, MediumHealthColor, Maths.InverseLerp(0, medium, health))
            : Colour.Lerp(MediumHealthColor, HighHealthColor, Maths.InverseLerp(medium, maxHealth, health));
    }
}
