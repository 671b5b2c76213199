using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Testing;

/// <summary>A match of a yard mode, four against four, whose player is led through everything that the HUD can show him.</summary>
public sealed class HudTour(int team = 1, int seed = 1, Func<AppSetup, AppSetup>? change = null, string mode = ModeParts.Usual)
    : TestMatch(Brisk(MatchPlan.Of(mode)) with { Team = team }, seed, change)
{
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

        // This round is to run out, whatever the knockouts below would let the bots do.
        HoldBots(true);
        Achieve();
        yield return "feed";
        RunUntil(() => Get<UIInGameMissionNotifications>()._popup._canvasGroup.Alpha == 1);
        yield return "mission";
        LookAtAScreen();
        yield return "screen";
        Tap("R");
        Run(0.6f);
        yield return "reload";

        Hurt(1000);
        Run(1);
        yield return "death";

        Run(1.5f);
        yield return "wait";
        Tap("Escape");
        Run(1);
        yield return "watching";

        RunUntil(() => !Mode.RoundInProgress || Mode.Phase == GamePhase.RoundSummary, 60);
        Run(0.6f);
        yield return "round-end";
        Run(4.2f);
        yield return "round-summary";
        HoldBots(false);
        RunUntil(GamePhase.Warmup);
        EnterTheYard();
        Score();
        Run(3.5f);
        yield return "replay";
        Run(2.6f);
        yield return "replay-point";
        Run(2.1f);
        yield return "replay-end";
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

        // Some steps before the zone's middle: were the zone lost, its sign would hang there, and below the picture for who stands on it.
        var ahead = Player.Team.Pick(Vector3.Forward, Vector3.Back, default);
        var front = Mode.GetLastTeamZone(Player.Team)!.SceneObject.Position - 3 * ahead;
        Player.Respawn(Navigation.Nearest(front, 5, out var free) ? free : front, new Vector3(0, Player.TeamId == 1 ? 0 : 180, 0));
        Run(1);
    }

    static MatchPlan Brisk(MatchPlan plan) => plan with
    {
        Settings = ((YardParts)plan.Parts).Settings with { IntroductionTime = 6, WarmUpTime = 5, RoundTime = 40, GameTime = 100 },
    };

    static void HoldBots(bool held)
    {
        foreach (var mind in Scenes.FindAll<BotController>())
        {
            if (held)
                UnRegister(mind);
            else
                Register(mind);
            mind.SetAIActive(!held);
        }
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

    /// <summary>Has the player score alone: he knocks out whoever lives, and takes the last zone.</summary>
    void Score()
    {
        JoinTheFight();
        Run(2);
        this.TakeTheLastZone();
        RunUntil(() => !Mode.RoundInProgress);
    }

    void Achieve()
    {
        RunUntil(() => Mode.TeamPlayers.Count(enemy => Player.IsEnemy(enemy) && enemy.Vitals.IsAlive) >= 2);
        this.KnockOutEnemies(2);
        Run(1.4f);
    }

    void LookAtAScreen()
    {
        var position = Player.SceneObject.Position;
        var screen = Scenes.FindAll<TVScreenAchievement>().Select(screen => screen.SceneObject)
            .MinBy(screen => Vector3.Distance(screen.Position, position))!;
        var place = NavMeshPathfinding.SamplePosition(screen.Position.Flat - screen.Forward * 9);
        Player.Respawn(place, new Vector3(0, (screen.Position - place).Yaw, 0));
        Run(0.3f);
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
