namespace Zarvel.Game.Progression;

/// <summary>A small goal and the fame that it pays.</summary>
public sealed record Mission
{
    public required string DisplayedName { get; init; }
    public required MissionTrigger Trigger { get; init; }
    public required MissionRarity Rarity { get; init; }
    public required MissionDuration Duration { get; init; }
    public int MaxProgress { get; init; } = 1;
    public required string IconSpriteRes { get; init; }

    /// <summary>Empty for none.</summary>
    public string PreviewTemplateRes { get; init; } = "";

    public required string Description { get; init; }
    public required MissionRewards Rewards { get; init; }

    /// <summary><c>All</c> for any weapon. <c>NoWeapon</c> takes every report of the trigger, and so counts a gun's kill twice.</summary>
    public WeaponSettingsSO.WeaponType RequiredWeapon { get; init; }

    public bool Counts(MissionTrigger trigger, WeaponSettingsSO.WeaponType weaponUsed) =>
        trigger == Trigger && (RequiredWeapon == weaponUsed || RequiredWeapon == WeaponSettingsSO.WeaponType.NoWeapon);

    /// <summary>A mission that asks for nothing is complete.</summary>
    public float GetProgressPercentage01(float progress) => MaxProgress > 0 ? progress / MaxProgress : 1;
}

/// <summary>What a finished mission pays.</summary>
public readonly record struct MissionRewards(int Fame);

/// <summary>What a mission counts. Stored as its number, so a new one goes to the end.</summary>
public enum MissionTrigger
{
    Kill, Headshot, WinMatch, GrenadeKill, SecondaryFireModeKill, KillFromBehindCover, SlideFromMovement, ArmorRegeneration,
}

/// <summary>The grade of a mission. Stored as its number, so a new one goes to the end.</summary>
public enum MissionRarity { Bronze, Silver, Gold }

/// <summary>How long a player has for a mission. Stored as its number, so a new one goes to the end.</summary>
public enum MissionDuration { OneWeek, OneDay, OneMatch }
