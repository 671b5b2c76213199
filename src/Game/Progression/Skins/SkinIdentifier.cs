namespace Zarvel.Game.Progression;

/// <summary>Names one skin of one hero.</summary>
public record struct SkinIdentifier(string HeroId, string SkinId);

/// <summary>A skin as the reward of a loot box, the fame track or a tournament.</summary>
public sealed record SkinLoot
{
    public SkinIdentifier SkinIdentifier { get; init; }

    public void PayOut(HeroSkinsManager skins) => skins.UnlockSkin(SkinIdentifier.HeroId, SkinIdentifier.SkinId);
}
