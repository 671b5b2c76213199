/*
 * Stages a fixed scene in a match without bots, then plays a script of throws and damage through
 * it. The constructor picks a crate stack and places the player and three dummies relative to its
 * foot. Sights is lazy: the game advances only as the caller asks for the next name, and each step
 * builds on the state the last one left.
 */
namespace Zarvel.Testing;

/// <summary>A player before a stack of two crates, with a team-mate and two enemies who hold still: one in view, one hidden.</summary>
public sealed class SightsTour : TestMatch
{
    const string HighThrow = "MouseLeft", LowThrow = "MouseRight";

    public SightsTour(int team = 1, string? arena = null, int seed = 1, Func<AppSetup, AppSetup>? change = null)
        : base(Plan(team, arena ?? "Saltcrane"), seed, change)
    {
        new Pilot(this).WaitForTheFight();
        // The line stays where it is, wherever they stand.
        Mode.MockUpPlayers = true;
        var forward = new Vector3(0, 0, team == 1 ? 1 : -1);
        // Takes the raised crate least far along forward: the lowest Z for team 1, the highest for
        // team 2.
        Top = Scenes.FindAll<Destructible>().Where(Raised).MinBy(crate => Vector3.Dot(crate.SceneObject.Position, forward))!;
        var foot = Top.SceneObject.Position.Flat;
        // Single throws unless exactly one crate stands at the foot of the stack.
        Bottom = Scenes.FindAll<Destructible>().Single(crate => crate.SceneObject.Position.Same(foot));
        var (yaw, right) = (forward.Yaw, Vector3.Cross(Vector3.Up, forward));
        Player.Respawn(Free(foot - forward * 3 - right * 1.2f), new(0, yaw, 0));
        Mate = this.SpawnDummy(Free(foot + forward * 6 - right * 3), yaw, team);
        // 3 - team swaps 1 and 2, and the added 180 degrees turn the enemy against the player's
        // view.
        SeenEnemy = this.SpawnDummy(Free(foot + right * 1.6f), yaw + 180, 3 - team);
        HiddenEnemy = this.SpawnDummy(Free(foot + forward * 2), yaw + 180, 3 - team);

        static bool Raised(Destructible crate) => crate.SceneObject.Position.Y > 1;
    }

    public Destructible Bottom { get; }
    public Destructible Top { get; }
    public PlayerTeamController Mate { get; }
    public PlayerTeamController SeenEnemy { get; }
    public PlayerTeamController HiddenEnemy { get; }

    /// <summary>Stops at each sight, and tells its name.</summary>
    public IEnumerable<string> Sights()
    {
        yield return "outlines";
        Hold(GrenadeType.Scan, LowThrow);
        Throw(LowThrow);
        RunUntil(() => Scenes.Find<WorldScanSettings>() is { IsActive: true, ScanDist: > 6 });
        yield return "scan-wave";
        Run(1);
        yield return "scanned";
        // With 100 life points this takes 80, so the crate still stands for its picture; the next
        // hit covers the 20 left.
        Bottom.DealDamage(Bottom.LifePoints * 0.8f);
        Step();
        yield return "crate-worn";
        Bottom.DealDamage(Bottom.LifePoints);
        Run(0.1f);
        yield return "crate-breaks";
        Run(1);
        yield return "crate-fallen";
        // The later sights need the stack whole again, so this waits for the crate's return.
        RunUntil(() => Bottom.IsAlive);
        Run(1);
        yield return "crate-back";
        Hold(GrenadeType.Smoke, HighThrow);
        yield return "arc";
        Throw(HighThrow);
        Run(6);
        yield return "smoke";
    }

    static MatchPlan Plan(int team, string arena) =>
        new() { Team = team, Arena = arena, Bots = false, Settings = Quick with { RoundTime = 1e3f, GameTime = 1e3f } };

    static Vector3 Free(Vector3 place) => NavMeshPathfinding.SamplePosition(place);

    /// <summary>
    /// Leaves the button down, so the throw stays pending until Throw is called with the same
    /// button.
    /// </summary>
    void Hold(GrenadeType grenade, string button)
    {
        Player.SceneObject.Need<Inventory>().ForceEquipGrenades(grenade, amount: 1, slot: 0);
        Tap("Three");
        Controls.Set(button, true);
        Run(0.6f);
    }

    void Throw(string button)
    {
        Controls.Set(button, false);
        Step(2);
    }
}
