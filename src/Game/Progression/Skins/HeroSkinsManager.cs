namespace Zarvel.Game.Progression;

/// <summary>Keeps which skins the player owns, and which one each hero wears. No skin id stands for the default look.</summary>
public sealed class HeroSkinsManager(HeroSkinsSO catalogue) : IInitialize
{
    public const string SaveKey = "SkinsData";

    SkinsData _data = new();

    /// <summary>The hero's id and what he wears now.</summary>
    public event Action<string, string?>? OnSkinSelected;

    public void Initialize() => _data = SavesManager.TryLoad<SkinsData>(SaveKey) ?? new();

    public string? GetSelectedSkinId(string heroId) => _data.SelectedSkins.GetValueOrDefault(heroId);

    public bool SkinUnlocked(string heroId, string? skinId) =>
        skinId is null || _data.UnlockedSkins.Contains(new SkinIdentifier(heroId, skinId));

    /// <summary>Whether the player owns the skin is the picker's business.</summary>
    public void SelectSkin(string heroId, string? skinId)
    {
        if (skinId is null)
        {
            ClearSkin(heroId);
        }
        else if (catalogue.GetSkinForHero(heroId, skinId) is not null)
        {
            _data.SelectedSkins[heroId] = skinId;
            Save();
            OnSkinSelected?.Invoke(heroId, skinId);
        }
    }

    public void ClearSkin(string heroId)
    {
        if (!_data.SelectedSkins.Remove(heroId))
            return;

        Save();
        OnSkinSelected?.Invoke(heroId, null);
    }

    public void UnlockSkin(string heroId, string? skinId)
    {
        if (skinId is null || SkinUnlocked(heroId, skinId))
        {
            Log.Error($"Skin {heroId} {skinId} is already unlocked");
        }
        else if (!catalogue.Has(heroId, skinId))
        {
            Log.Error($"Skin {heroId} {skinId} doesn't exist");
        }
        else
        {
            _data.UnlockedSkins.Add(new SkinIdentifier(heroId, skinId));
            Save();
            Log.Info($"Skin {heroId} {skinId} unlocked");
        }
    }

    void Save() => SavesManager.Save(_data, SaveKey);

    /// <summary>The saved record.</summary>
    public sealed class SkinsData
    {
        public Dictionary<string, string> SelectedSkins = [];
        public List<SkinIdentifier> UnlockedSkins = [];
    }
}
