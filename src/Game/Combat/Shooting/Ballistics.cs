using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Combat;

/// <summary>Where a shot goes, and what it does at a distance.</summary>
public static class Ballistics
{
    /// <summary>How far any shot reaches.</summary>
    public const float Range = 100;

    static readonly Vector2[] SinglePellet = [Vector2.Zero];

    /// <summary>The offsets of the rays of one shot; a weapon without a pattern fires one, straight.</summary>
    public static ReadOnlySpan<Vector2> Pellets(WeaponSettingsSO weapon) =>
        weapon.PatternData is { Recoil.Length: > 0 } pattern ? pattern.Recoil : SinglePellet;

    /// <summary>The damage of the table at a distance; beyond its last entry there is none.</summary>
    public static float CalculateDamageBasedOnDistance(float distance, DamagePerRange table, bool linear) =>
        linear ? CalculateDamageBasedOnDistanceLinear(distance, table) : CalculateDamageBasedOnDistanceStatic(distance, table);

    /// <summary>The damage of the first entry that reaches the distance.</summary>
    public static float CalculateDamageBasedOnDistanceStatic(float distance, DamagePerRange table) =>
        FirstReaching(distance, table) is var i and >= 0 ? table.Data[i].Damage : 0;

    /// <summary>The damage between that entry's and the one's before it.</summary>
    public static float CalculateDamageBasedOnDistanceLinear(float distance, DamagePerRange table)
    {
        var i = FirstReaching(distance, table);
        if (i <= 0)
            return CalculateDamageBasedOnDistanceStatic(distance, table);

        var (near, far) = (table.Data[i - 1], table.Data[i]);
        return float.Lerp(near.Damage, far.Damage, (distance - near.Distance) / (far.Distance - near.Distance));
    }

    /// <summary>Turns a direction by the recoil of a shot of a series and by a pellet's offset. Blind fire does not climb.</summary>
    public static Vector3 OffsetDirectionWithRecoilAndPattern(
        Vector3 direction, int shotsInSerie, float recoilTargetDistance, RecoilDataSO? recoilData, bool blindShooting, Vector2 pattern)
    {
        var offset = pattern;
        if (recoilData is { Recoil: { Length: > 0 } series })
        {
            var recoil = series[Math.Min(shotsInSerie, series.Length - 1)];
            offset += blindShooting ? recoil with { Y = 0 } : recoil;
        }

        var right = Vector3.Cross(Vector3.Up, direction);
        var up = Vector3.Cross(direction, right);
        return (direction * recoilTargetDistance + right * offset.X + up * offset.Y).Normalized;
    }

    static int FirstReaching(float distance, DamagePerRange table)
    {
        for (var i = 0; i < table.Data.Length; i++)
        {
            if (table.Data[i].Distance >= distance)
                return i;
        }

        return -1;
    }
}
