/*
 * Shows what a weapon has gained by filling its bar from the experience before the gain to the
 * experience now. The gain is already in the weapon's level data when Initialize runs, so the
 * starting point is found by subtracting. AddExtraExperience adds more through the upgrade system
 * and plays the fill again from there. Both ways meet in AddExperienceAnimation, which also notes
 * whether the level has room for more.
 */
namespace Zarvel.Game.Progression;

/// <summary>The experience that one weapon has gained. Once its bar is full, a click leads to its upgrade.</summary>
public sealed class UIWeaponExperienceCard : Component
{
    const float FillSeconds = 1;
    const float SecondsAfterAd = 1.5f;

    public required Label _nameText;
    public required Picture _icon;
    public required Label _gainText;
    public required UIDeltaSizeProgressBar _progressBar;
    public required Label _experienceText;
    public required Button _button;
    public required Widget _readyToUpgradeBackground;
    public required Widget _readyToUpgradeIcon;

    [Inject] WeaponsListSO _weapons = null!;
    [Inject] GrenadeListSO _grenades = null!;
    [Inject] WeaponLevelDataService _levels = null!;
    [Inject] WeaponLevelSettings _levelSettings = null!;
    [Inject] WeaponUpgradeSystem _upgrades = null!;
    WeaponIdentifier _weaponId;
    int _experienceAdded;
    /// <summary>
    /// Stays false until an animation has been set up, so a card without a known weapon or level is
    /// not offered an advert.
    /// </summary>
    bool _canEarnMoreExperience;

    public void Initialize(WeaponIdentifier weaponId, int experienceAdded, float animationDelay, Action<WeaponIdentifier> onClick)
    {
        (_weaponId, _experienceAdded) = (weaponId, experienceAdded);
        // Also disables the button, so a click does nothing until the bar is full.
        ShowReadyToUpgrade(false);
        if (NameAndIcon() is not var (name, icon))
        {
            Log.Error($"The experience of {weaponId} cannot be shown: there is no such weapon.");
            SceneObject.Destroy();
            return;
        }

        (_nameText.Text, _icon.Sprite) = (name, icon);
        _gainText.Set($"+{experienceAdded}");
        _button.Clicked += () => onClick(weaponId);
        _progressBar.SetSizePercentage(0);
        // Without level data the card still shows the name and gain, with the bar left empty.
        if (_levels.DoesLevelExists(weaponId))
            AddExperienceAnimation(experienceAdded, animationDelay);
    }

    public bool CanEarnMoreExperience() => _canEarnMoreExperience;

    /// <summary>Gives the gained experience a second time, as far as the weapon's level has room for it.</summary>
    public void AddExtraExperience()
    {
        // The upgrade system may take less than it is offered, so the real gain is measured. With
        // 80 of 100 and 50 offered, if it stops at 100 the extra is 20: the text reads +70 and the
        // bar moves from 80 to 100.
        var before = _levels.Get(_weaponId).CurrentExp;
        _upgrades.TryToAddExperience(_weaponId, _experienceAdded);
        var extra = _levels.Get(_weaponId).CurrentExp - before;
        _gainText.Set($"+{_experienceAdded + extra}");
        AddExperienceAnimation(extra, SecondsAfterAd);
    }

    (string Name, Sprite? Icon)? NameAndIcon() => _weaponId.WeaponType switch
    {
        WeaponUpgradeWeaponType.Gun when _weapons.GetWeaponSO(_weaponId.GetGunIdentifier()) is { } gun =>
            (gun.WeaponName, gun.LootBoxSprite),
        WeaponUpgradeWeaponType.Grenade when _grenades.GetGrenadeSettings(_weaponId.GetGrenadeIdentifier()) is { } grenade =>
            (grenade.GrenadeName, grenade.LootBoxSprite),
        _ => null,
    };

    void AddExperienceAnimation(int experience, float animationDelay)
    {
        var (level, current) = _levels.Get(_weaponId);
        // Relies on the settings having an entry for the weapon's present level.
        var required = _levelSettings.GetLevel(level)!.Exp;
        _canEarnMoreExperience = current < required;
        // A weapon now at 120 that gained 50 starts at 70. If the gain is larger than what the
        // level now holds, the bar starts at 0 and not below.
        AnimateExperienceProgress(Math.Max(current - experience, 0), current, required, animationDelay);
    }

    void AnimateExperienceProgress(int startExp, int endExp, int maxExp, float delay)
    {
        // Ends a fill that is still running or waiting, so that two tweens do not write to the
        // same bar.
        Tween.Kill(this);
        // Shows the starting point at once, since the tween itself begins only after the delay.
        UpdateExpProgress(startExp, maxExp);
        Tween.To(() => startExp, exp => UpdateExpProgress(exp, maxExp), endExp, FillSeconds, this).After(delay);
    }

    void UpdateExpProgress(int currentExp, int maxExp)
    {
        PointsBar.Show(_experienceText, _progressBar, currentExp, maxExp);
        // Tests the animated value, so the upgrade marks appear when the bar visibly fills. At the
        // highest level they stay off, as there is nothing to upgrade to.
        if (currentExp >= maxExp && _levels.LevelOf(_weaponId) < _levelSettings.MaxLevel)
            ShowReadyToUpgrade(true);
    }

    void ShowReadyToUpgrade(bool ready) => _readyToUpgradeBackground.Active = _readyToUpgradeIcon.Active = _button.Enabled = ready;
}
