namespace Zarvel.Game.Progression;

/// <summary>One of the three places in the menu's room. It shows one of the player's most used heroes.</summary>
public sealed class HeroMainMenuPreview : BusComponent
{
    static readonly string[] OtherPlayersHeroes = ["skiim", "jackson", "montana"];

    public required HeroPriority _priority;
    public required OpenHeroDetailsOnClick _openHeroDetailsOnClick;
    public required UIMainMenuHeroDetails _heroDetails;
    public required SceneObject _modelContainer;
    [Inject] UserDataService _userDataService = null!;
    [Inject] HeroList _heroList = null!;
    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;
    [Inject] HeroSkinsManager _skinsManager = null!;
    [Inject] HeroModelProvider _modelProvider = null!;

    public enum HeroPriority { First, Second, Third }

    [Subscribe]
    public void OnCharacterPreviewSceneLoaded(CharacterPreviewSceneLoadedEvent e)
    {
        var own = e.PlayerPreviewRequest.IsLocalPlayer;
        var heroId = own ? OwnHero() : OtherPlayersHeroes[(int)_priority];
        _modelContainer.DestroyChildren();
        _openHeroDetailsOnClick.SceneObject.Active = _heroDetails.SceneObject.Active = own && heroId is not null;
        if (heroId is null)
            return;

        _modelProvider.Load(heroId, own ? _skinsManager.GetSelectedSkinId(heroId) : null)?.Create(_modelContainer, _modelContainer.Pose);
        if (!own)
            return;

        _openHeroDetailsOnClick.Initialize(heroId);
        _heroDetails.Initialize(heroId);
    }

    /// <summary>The places that the most used heroes leave free go to the other unlocked ones, in their order.</summary>
    string? OwnHero()
    {
        var mostUsed = _userDataService.UserData.MostUsedHeroes ?? [];
        var place = (int)_priority;
        if (mostUsed.ElementAtOrDefault(place) is { Length: > 0 } used)
            return used;

        return _heroList.GetIds().Where(_heroUpgradeSystem.IsUnlocked).Except(mostUsed).ElementAtOrDefault(place - mostUsed.Count);
    }
}
