/*
 * Keeps a count for each grenade type, and a type without an entry reads as zero. Negative amounts
 * are ignored, so adding cannot take away and removing cannot add.
 */
namespace Zarvel.Game.Bots;

/// <summary>The grenades that a bot carries.</summary>
public sealed class BotInventory : Component
{
    readonly Dictionary<GrenadeType, int> _grenades = [];

    public IReadOnlyDictionary<GrenadeType, int> Grenades => _grenades;

    /// <summary>
    /// Removal can leave entries of zero behind, so this sum, not the number of keys, tells whether
    /// the bot is out of grenades.
    /// </summary>
    public int GetTotalGrenadeCount()
    {
        var total = 0;
        foreach (var count in _grenades.Values)
            total += count;
        return total;
    }

    public int GrenadeCount(GrenadeType type) => _grenades.GetValueOrDefault(type);

    public void AddGrenades(GrenadeType type, int count)
    {
        if (count >= 0)
            _grenades[type] = GrenadeCount(type) + count;
    }

    public void RemoveGrenades(GrenadeType type, int count)
    {
        // Taking 3 from 2 leaves 0, and a type never added gets no entry.
        if (count >= 0 && _grenades.TryGetValue(type, out var held))
            _grenades[type] = Math.Max(0, held - count);
    }

    public void RemoveAllGrenades() => _grenades.Clear();

    /// <summary>Replaces what the bot carries by its hero's grenades.</summary>
    public void ForceEquipGrenades(IReadOnlyList<GrenadeInfo> grenades)
    {
        // AddGrenades adds to what is there, so the old stock must go first; a type listed twice,
        // with 1 and 2, ends at 3.
        RemoveAllGrenades();
        for (var i = 0; i < grenades.Count; i++)
            AddGrenades(grenades[i].Grenade, grenades[i].Count);
    }
}
