using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Testing;

/// <summary>A match of four against four whose player is led through everything that the HUD can show him.</summary>
public sealed class HudTour(int team = 1, int seed = 1, Func<AppSetup, AppSetup>? change = null)
    : TestMatch(new MatchPlan { Team = team, Settings = Brisk }, seed, change)
{
    static YardModeSettingsSO Brisk => Quick with { IntroductionTime = 6, WarmUpTime = 5, RoundTime = 40, GameTime = 60 };

    /// <summary>Stops at each station, and tells its name.</summary>
    public IEnumerable<string> Stations()
    {
        Run(5);
        yield return "introduction";

        RunUntil(GamePhase.Warmup);
        Run(1);
        yield return "shop";

        EnterTheYard();
        Run(1);
        yield return "warm-up";

        Fight();
        yield return "fight";

        Tap("R");
        Run(0.6f);
        yield return "reload";

        Hurt(1000);
        Run(1);
        yield return "death";

        Run(2.5f);
        yield return "watching";

        RunUntil(() => !Mode.RoundInProgress || Mode.Phase == GamePhase.RoundSummary, 60);
        Run(0.6f);
        yield return "round-end";
    }

    /// <summary>Waits for the hero selection and closes it.</summary>
    public void EnterTheYard()
    {
        RunUntil(() => Get<ActivityManager>().HasActivity());
        Tap("Escape");
    }

    /// <summary>Takes the player, armed to the teeth and unhurt, into the thick of it.</summary>
    public void JoinTheFight()
    {
        RunUntil(GamePhase.Attack);
        Player.Vitals.ServerSetInvicibility(true);
        var inventory = Player.SceneObject.Need<Inventory>();
        inventory.ForceEquipGrenades(GrenadeType.Explosion, amount: 2, slot: 0);
        inventory.ForceEquipGrenades(GrenadeType.Scan, amount: 1, slot: 1);
        Run(9);
        var front = Mode.GetLastTeamZone(Player.Team)!.SceneObject.Position;
        Player.Respawn(Navigation.Nearest(front, 5, out var free) ? free : front, new Vector3(0, Player.TeamId == 1 ? 0 : 180, 0));
        Run(1);
    }

    void Fight()
    {
        JoinTheFight();
        for (var shot = 0; shot < 4; shot++)
        {
            Tap("MouseLeft");
            Run(0.3f);
        }

        Player.Vitals.ServerSetInvicibility(false);
        Hurt(Player.Vitals.CurrentArmor + 20);
        Player.Vitals.ServerSetInvicibility(true);
        Run(0.5f);
    }

    /// <summary>As by a shot from the right of the view.</summary>
    public void Hurt(float damage)
    {
        Player.Vitals.ServerSetInvicibility(false);
        var enemy = Mode.TeamPlayers.First(Player.IsEnemy);
        var from = Player.SceneObject.Position + Camera.Main!.SceneObject.Right * 8;
        Player.Vitals.DealDamage(
            damage, DamageSource.Weapon, WeaponType.Glock, default, false, from,
            enemy.NetId, Player.NetId, Player.SceneObject.Position, default);
    }
}
