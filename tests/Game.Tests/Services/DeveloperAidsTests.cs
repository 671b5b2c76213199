namespace Zarvel.Game.Tests;

public class DeveloperAidsTests
{
    [Theory]
    [InlineData(true, true, "", 0.2f, true)]
    [InlineData(false, true, "", 2.5f, false)]
    [InlineData(false, true, "", 3.5f, true)]
    [InlineData(false, false, "Player", 0.2f, true)]
    [InlineData(true, false, "Crate", 1, false)]
    public void A_pad_sends_its_visitor_to_the_other_and_that_keeps_him(bool instant, bool delayed, string tag, float seconds, bool sent)
    {
        using var app = new TestApp();
        var (here, there) = (Pad(Vector3.Zero), Pad(new(20, 0, 0)));
        (here.destinationPad, there.destinationPad) = ([there.SceneObject], [here.SceneObject]);
        var visitor = Scenes.Active.Add(new SceneObject { new CharacterController() });
        visitor.Tag = "Player";

        app.Run(0.1f);
        app.Tap("T");
        app.Run(seconds);

        for (var frame = 0; frame < 10; frame++, app.Step())
            Assert.Equal(sent ? new(20, 1, 0) : Vector3.Zero, visitor.Position);

        CustomTeleporter Pad(Vector3 at)
        {
            var pad = new CustomTeleporter
            {
                instantTeleport = instant, delayedTeleport = delayed, buttonTeleport = !instant, buttonName = "T", objectTag = tag,
            };
            Scenes.Active.Add(new SceneObject { new Collider { Half = new(2), Trigger = true }, pad }).Position = at;
            return pad;
        }
    }

    [Fact]
    public void The_readouts_settle_on_the_rate_and_follow_their_object()
    {
        using var app = new TestApp();
        app.App.Rate = 50;
        var label = new Label(Theme.Small);
        var facing = new DebugVectors { transform = new SceneObject { Angles = new(0, 90, 0) } };
        Scenes.Active.Add(new Canvas("Aids") { label, new FPSDisplay { _label = label, _showFps = true }, facing }.SceneObject);

        app.Step(80);

        Assert.StartsWith("fps: 50, ms: 19.9", label.Text);
        Assert.True(Vector4.Distance(Vector4.UnitX, facing.vector) < 1e-4f);
    }

    [Theory]
    [InlineData("X", 1)]
    [InlineData("Z", 2)]
    public void A_key_hosts_the_open_scene_and_asks_for_its_team(string key, int team)
    {
        using var game = new TestGame();
        game.RunUntil(() => UserRepresentation.Instance.IsSet);
        var load = Scenes.Load(Arena.All[0].Scenes[ModeParts.Usual]);
        game.RunUntil(() => load.IsDone);
        Scenes.Active.Add(new SceneObject { new NetworkClientDebug { _networkManager = game.Get<NewNetworkManager>() } });
        var requests = new EventLog<JoinTeamRequestEvent>();

        game.Tap(key);
        game.Run(1);

        Assert.True(NetworkManager.IsServer && NetworkManager.IsClient);
        Assert.Contains(new JoinTeamRequestEvent(team), requests);
    }
}
