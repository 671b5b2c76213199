namespace Zarvel.Game.Progression;

/// <summary>Makes a bot a hero. Its behaviour tree asks for a class, and the bot sticks to one hero of it.</summary>
public sealed class BotHeroClassController : BaseHeroClassController
{
    int? _cachedHeroIndex;
    HeroType _cachedHeroType;

    protected override bool DecidesHere => IsServer;

    protected override Hero FirstHero => HeroController.HeroesClasses[HeroType.Runner][0];

    /// <summary>An index into that class's list, drawn anew only when the class changes.</summary>
    public int GetCachedHeroIndexForHeroType(HeroType heroType)
    {
        if (_cachedHeroIndex is null || heroType != _cachedHeroType)
            (_cachedHeroType, _cachedHeroIndex) = (heroType, App.Current.Random.Range(0, HeroController.HeroesClasses[heroType].Count));
        return _cachedHeroIndex.Value;
    }

    protected override void ResetState(HeroParametersSO hero)
    {
        SceneObject.Need<BotPlayerWeaponController>().EquipWeapon(hero.UnlockedWeapons[0]);
        SceneObject.Need<BotInventory>().ForceEquipGrenades(hero.UnlockedGrenades);
    }
}
