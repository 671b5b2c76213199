/*
 * Fills one prize panel from a TournamentPrize and sets each part on or off anew, so that a panel
 * filled before can take another prize.
 */
namespace Zarvel.Game.Competition;

/// <summary>What a prize holds: its box, coins, fame and first look, each only if it has one.</summary>
public sealed class UIPrize : Component
{
    public required Widget _prizeLootBox;
    public required UIRankingLootBox _rankingLootBox;
    public required Widget _prizeCoins;
    public required Label _coinsText;
    public required Widget _prizeFame;
    public required Label _fameText;
    public required Widget _prizeSkin;
    public required Picture _skinIcon;

    [Inject] HeroSkinsSO _heroSkins = null!;

    public void SetRewards(TournamentPrize prize)
    {
        _prizeLootBox.Active = prize.LootBox is not null;
        if (prize.LootBox is { } box)
            _rankingLootBox.SetLootBoxRarity(box.LootBoxData.Rarity);

        _prizeCoins.Active = prize.Coins > 0;
        _coinsText.Set(prize.Coins);
        _prizeFame.Active = prize.Fame > 0;
        _fameText.Set(prize.Fame);

        // Only the first entry counts: of three skins the first is shown. With an empty array the
        // pattern fails, skin is null and the part is hidden.
        var skin = prize.Skins is [{ SkinIdentifier: var first }, ..] ? _heroSkins.GetSkinForHero(first.HeroId, first.SkinId) : null;
        _prizeSkin.Active = skin is not null;
        _skinIcon.Sprite = skin?.Icon;
    }
}
