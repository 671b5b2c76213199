namespace Zarvel.Game.Combat;

/// <summary>The tuning of one kind of grenade. Templates, effects, sounds and pictures are given by name.</summary>
public sealed record GranadeSO
{
    public GrenadeType GranadeType { get; init; }
    public string GrenadeName { get; init; } = "";

    /// <summary>How long the grenade can be cooked, which is also the fuse when cooking has just begun.</summary>
    public float ExplosionDelay { get; init; } = 1.5f;

    /// <summary>The fuse after cooking to the end.</summary>
    public float ExplosionMinDelay { get; init; } = 0.5f;

    /// <summary>The fuse of a throw without cooking.</summary>
    public float NotActivatedExplosionDelay { get; init; } = 2.5f;

    public float ExplosionRadius { get; init; }
    public float ColliderRadius { get; init; } = 0.21f;
    public bool ActivateAfterLanding { get; init; }
    public GrenadeUpgradeStats[] LevelUpgrades { get; init; } = [];

    /// <summary>Experience comes from knockouts alone, so what makes none stays as it is.</summary>
    public bool HasLevels => LevelUpgrades.Length > 1;

    public RagdollWeaponForce RagdollWeaponForce { get; init; }

    public string GranadeTemplate { get; init; } = "";
    public string GrenadeInHandTemplate { get; init; } = "";
    public string? ExplosionEffect { get; init; }
    public string? ExplosionSound { get; init; }

    /// <summary>The seconds until the explosion effect goes back to its pool.</summary>
    public float ReleaseTimer { get; init; }

    public string? IconSprite { get; init; }
    public string? LootBoxSprite { get; init; }
    public Colour InventoryWheelColor { get; init; } = Colour.Red;
    public string? Crosshair { get; init; }
    public string? FppAnimatorOverrideController { get; init; }
    public string? TppAnimatorOverrideController { get; init; }
}
