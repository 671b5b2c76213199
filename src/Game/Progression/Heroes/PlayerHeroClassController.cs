namespace Zarvel.Game.Progression;

/// <summary>Makes a person's fighter the hero that he chooses, at his saved level and in his skin.</summary>
public sealed class PlayerHeroClassController : BaseHeroClassController
{
    [Inject(ForOwner = true)] HeroUpgradeSystem _upgradeSystem = null!;
    [Inject(ForOwner = true)] HeroSkinsManager _skinsManager = null!;

    /// <summary>What he carried before he tried on another hero, and goes back to if he stays who he is.</summary>
    Perk? _ownPerks;

    protected override bool DecidesHere => HasAuthority;

    protected override Hero FirstHero =>
        HasAuthority ? HeroController.CurrentlySelectedHero : HeroController.HeroesClasses[HeroType.Support][0];

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!DecidesHere)
            return;

        HeroController.OnChanged += OnHeroChanged;
        HeroController.OnPicked += TryOn;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        HeroController.OnChanged -= OnHeroChanged;
        HeroController.OnPicked -= TryOn;
    }

    protected override void PlayAs(Hero hero) =>
        Set(hero.Id, _upgradeSystem.GetLevelFor(hero.Id), _skinsManager.GetSelectedSkinId(hero.Id));

    protected override void ApplyCharacterClass(HeroParametersSO hero)
    {
        _ownPerks = null;
        base.ApplyCharacterClass(hero);
    }

    protected override void ResetState(HeroParametersSO hero)
    {
        var inventory = SceneObject.Need<Inventory>();
        inventory.ForceEquipWeapons(hero.UnlockedWeapons);
        inventory.ForceEquipGrenades(hero.UnlockedGrenades);
    }

    void OnHeroChanged() => PlayAs(HeroController.CurrentlySelectedHero);

    /// <summary>Hands out the perk, weapons and grenades of a hero whom he may become.</summary>
    void TryOn(Hero hero)
    {
        HeroParameters = ParametersOf(hero.Id);
        var (perks, stays) = (SceneObject.Need<PerkManager>(), hero.Id == SelectedHeroId);
        var own = _ownPerks ?? perks.EquippedPerks;
        perks.EquipOfHero(stays ? own : HeroParameters.Perks);
        _ownPerks = stays ? null : own;
        ResetState(HeroParameters);
    }
}
