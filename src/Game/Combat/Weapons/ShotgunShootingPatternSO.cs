namespace Zarvel.Game.Combat;

/// <summary>Scatters pellets over an outer and an inner circle.</summary>
public sealed record ShotgunShootingPatternSO : WeaponShootingPatternSO
{
    public float SmallCircleSize { get; init; } = 0.5f;
    public int BulletsPerCircle { get; init; } = 5;

    /// <summary>Degrees by which a pellet may stray along its circle, either way.</summary>
    public float ArcSize { get; init; } = 15;

    public float Spread { get; init; } = 10;

    public override List<Vector2> Shoot()
    {
        var points = new List<Vector2>();
        for (var pellet = 0; pellet < 2 * BulletsPerCircle; pellet++)
        {
            var radius = Spread * (pellet < BulletsPerCircle ? 1 : SmallCircleSize);
            float middle = pellet * (360 / BulletsPerCircle);
            var angle = float.DegreesToRadians(App.Current.Random.Range(middle - ArcSize, middle + ArcSize));
            points.Add(radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
        }

        return points;
    }
}
