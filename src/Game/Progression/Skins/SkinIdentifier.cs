namespace Zarvel.Game.Progression;

/// <summary>Names one skin of one hero.</summary>
public record struct SkinIdentifier(string HeroId, string SkinId);

/// <summary>A skin as the reward of a loot box, the fame track or a tournament.</summary>
public sealed record SkinLoot
{
    public SkinIdentifier SkinIdentifier { get; init; }

    /// <summary>Whoever wins the same prize twice has its look already.</summary>
    public void PayOut(HeroSkinsManager skins)
    {
        var (hero, skin) = SkinIdentifier;
        if (!skins.SkinUnlocked(hero, skin))
            skins.UnlockSkin(hero, skin);
    }
}
