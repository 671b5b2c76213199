namespace Zarvel.Game.Tests;

/// <summary>Lines of zones are written from the local team's end: o is its own, x the enemy's, a dot nobody's.</summary>
public class YardVisualsTests
{
    [Theory]
    [InlineData(1, ".......", ".......", 1)]
    [InlineData(2, ".......", ".......", 1)]
    [InlineData(1, "oo...xx", "o...xxx", 3)]
    [InlineData(2, "oo...xx", "o...xxx", 3)]
    [InlineData(2, "ooooxxx", "oooxxxx", 5)]
    public void Lines_sign_and_pointer_follow_the_owners(int team, string zones, string lines, int nextZone)
    {
        using var match = Start(team);
        var pointers = new EventLog<YardGuidPointerSetEvent>();
        Give(match, "oooooox");
        Give(match, zones);

        var shown = match.Get<YardZoneOffsideLinesController>().VisualizerLines;
        Assert.Equal(lines, string.Concat(shown.Select(line => Letter(match, line.OwnerShip))));
        var sign = Assert.Single(Scenes.FindAll<YardModeGuide>(inactive: false));
        Assert.Equal($"{nextZone * 10}", sign.YardText.Text);
        Assert.Equal(nextZone * 10 - 40, Ahead(match, sign.SceneObject), 0.01f);
        Assert.Equal(nextZone, pointers.Last().YardPointer.YardPoints);
        Assert.Equal(nextZone * 10 - 40, Ahead(match, pointers.Last().YardPointer.SceneObject), 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_gate_holds_only_the_player_back_until_it_has_counted_down(int team)
    {
        using var match = Start(team, bots: true);
        var gates = Scenes.Find<YardGateController>()!;
        var gate = Assert.Single(gates.SceneObject.GetAll<YardGate>(In.Children)).SceneObject;
        Assert.Equal((-35, true), (Ahead(match, gates.LocalGate.SceneObject), gates.LocalGate.Team1Gate.Active));
        var ahead = Vector3.Forward * (team == 1 ? 1 : -1);
        Assert.Equal(-25, Ahead(match, gate), 0.01f);

        match.Run(2);
        Assert.InRange(int.Parse(gate.Need<Numeral>(In.Children).Text), 3, 4);
        var before = gate.Position - ahead * 0.5f + Vector3.Cross(Vector3.Up, ahead) * 6;
        match.Player.SceneObject.Need<PlayerMovementController>().Teleport(before);
        match.Player.SceneObject.Need<CharacterController>().Move(ahead);
        Assert.InRange(Ahead(match, match.Player.SceneObject), -25.5f, -25);
        var bot = Scenes.Find<BotController>()!.SceneObject;
        bot.Position = gate.Position - ahead * 0.5f + Vector3.Cross(Vector3.Up, ahead) * 3;
        bot.Need<CharacterController>().Enabled = true;
        bot.Need<CharacterController>().Move(ahead * 0.6f);
        Assert.Equal(-24.9f, Ahead(match, bot), 0.05f);
        var stopsShots = Values.Mask("PlayerShootingController._shootRaycastMask");
        Assert.False(Physics.Cast(gate.Position + Vector3.Up - ahead * 0.2f, ahead, 0.4f, stopsShots).Found);

        match.RunUntil(GamePhase.Attack);
        Assert.Empty(gates.SceneObject.GetAll<YardGate>(In.Children));
    }

    [Theory]
    [InlineData(1, "oo...xx", "Blue Neutral Blue Next Neutral Neutral Neutral Neutral Red")]
    [InlineData(2, "oo...xx", "Blue Neutral Blue Next Neutral Neutral Neutral Neutral Red")]
    [InlineData(2, "oooxxxx", "Blue Neutral Neutral Blue Red Neutral Neutral Neutral Red")]
    public void Either_team_sees_its_front_blue_from_its_own_end(int team, string zones, string lights)
    {
        using var match = Start(team);
        Give(match, zones);
        Post(new TeamScoreUpdatedEvent(0, 0, Ownership.Team1));

        var scenery = Scenes.Find<Scenery>()!;
        var shown = scenery.Lights.Take(Arena.ZoneCount).Select(light => light.SharedMaterials[0])
            .Select(material => scenery.StandIns.GetValueOrDefault(material.Name, material));
        Assert.Equal(lights, string.Join(' ', shown.Select(material => material.Name["Light".Length..])));
        Assert.Equal(team == 1 ? 1 : -1, scenery.SceneObject.Forward.Z, 0.001f);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 180, 1)]
    [InlineData(2, 180, 0)]
    [InlineData(2, 0, 1)]
    public void Guide_strips_follow_the_player_and_flip_when_he_looks_home(int team, float yaw, float flipped)
    {
        using var match = Start(team);
        match.Run(0.2f);
        new Pilot(match).Place(new(0, 0, team == 1 ? -34 : 34), yaw);

        Assert.All(Scenes.FindAll<PathController>().Select(strip => strip.Get<Renderer>()!.SharedMaterials[0]), material =>
            Assert.Equal(
                (new Vector4(match.Player.SceneObject.Position, 5), flipped),
                (material.Get("_Player"), material.Get("_flippRotation").X)));
    }

    static TestMatch Start(int team, bool bots = false)
    {
        var match = new TestMatch(new() { Team = team, Bots = bots, Settings = TestMatch.Quick with { WarmUpTime = 5 } });
        match.RunUntil(GamePhase.Warmup);
        return match;
    }

    static void Give(TestMatch match, string owners)
    {
        var zones = match.Player.Team == Ownership.Team1 ? match.Mode.ZonesFromTeam1Side(false) : match.Mode.ZonesFromTeam2Side(false);
        foreach (var (zone, letter) in zones.Zip(owners))
            zone.ChangeOwnership(Enum.GetValues<Ownership>().First(owner => Letter(match, owner) == letter));
    }

    static char Letter(TestMatch match, Ownership owner) => owner == Ownership.Neutral ? '.' : owner == match.Player.Team ? 'o' : 'x';

    /// <summary>How far something is from the arena's middle towards the enemy.</summary>
    static float Ahead(TestMatch match, SceneObject thing) => thing.Position.Z * (match.Player.Team == Ownership.Team1 ? 1 : -1);
}
