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
    public static float CalculateDamageBasedOnDistance(float distance, DamagePerRange table, bool linear)
    {
        for (var i = 0; i < table.Data.Length; i++)
        {
            var far = table.Data[i];
            if (far.Distance < distance)
                continue;
            if (!linear || i == 0)
                return far.Damage;

            var near = table.Data[i - 1];
            return float.Lerp(near.Damage, far.Damage, (distance - near.Distance) / (far.Distance - near.Distance));
        }

        return 0;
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
}
