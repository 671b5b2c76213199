using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Testing;

/// <summary>A match whose player stands on an empty floor far beside the arena, with fighters who hold still as his targets.</summary>
public class FiringRange : TestMatch
{
    /// <summary>Where the player stands, looking along z. Places on the range are given from here.</summary>
    public static readonly Vector3 Origin = new(300, 0, 0);

    public FiringRange(int seed = 1, Func<AppSetup, AppSetup>? change = null)
        : base(new MatchPlan { Bots = false, Settings = Quick with { RoundTime = 1e5f, GameTime = 1e5f } }, seed, change)
    {
        RunUntil(GamePhase.Attack);
        while (Get<ActivityManager>().HasActivity())
        {
            Tap("Escape");
            Run(0.5f);
        }

        RunUntil(() => Get<PhysicalInput>().IsActive);
        LayFloor();
        Player.Respawn(Origin, Vector3.Zero);
        Player.Vitals.ServerSetMaxHpAndArmor(100, 50);
        Run(0.5f);
    }

    public Weapon Weapon => Player.WeaponController.CurrentWeapon!;

    /// <summary>A dummy who faces the player.</summary>
    public PlayerTeamController Dummy(Vector3 place, int team = 2) => this.SpawnDummy(Origin + place, yaw: 180, team);

    /// <summary>Guests whose fighters come to the range need it too.</summary>
    public static void LayFloor() => Block(new Vector3(0, -1, 40), new Vector3(80, 1, 140), GameLayers.Floor);

    /// <summary>A solid box that stands on the middle of its underside.</summary>
    public static SceneObject Block(Vector3 place, Vector3 size, int layer) => new Obstacle(Origin + place, size).Place(layer);

    public void Carry(params WeaponType[] weapons)
    {
        Post(new SetEquippedWeaponsEvent([.. weapons.Select(Get<WeaponsListSO>().GetIndexOfWeaponSo)]));
        Post(new LocalRefillAmmoRequestEvent());
    }

    /// <summary>Takes a grenade of the kind in hand by its key.</summary>
    public void Hold(GrenadeType grenade)
    {
        Player.SceneObject.Need<Inventory>().ForceEquipGrenades(grenade, amount: 1, slot: 0);
        Tap("Three");
    }
}
