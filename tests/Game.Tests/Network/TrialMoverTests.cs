namespace Zarvel.Game.Tests;

public sealed class TrialMoverTests
{
    static readonly Template Mover = new("Mover", () => new SceneObject("Mover")
    {
        new CharacterController().As(out var capsule), new SAMLocal { _controller = capsule }, new SAMServer { _controller = capsule },
    });

    [Fact]
    public void The_owner_steers_and_only_the_server_may_push()
    {
        using var network = new RemoteMatch();
        var server = network.Add(new TestGame(change: setup => setup with { DedicatedServer = true }));
        server.Get<DedicatedServerNetworkManager>().SpawnableTemplates.Add(Mover);
        new Role.Server(ServerAddress.Local).Begin();
        var guest = network.Join(RemoteMatch.PortOf(server));
        guest.Get<NewNetworkManager>().SpawnableTemplates.Add(Mover);
        network.EnterPlay(guest);
        var start = FiringRange.Origin;
        var there = server.Do(() => NetworkManager.Spawn(Mover, new Pose(start, Quaternion.Identity), NetworkManager.Connections[0]));
        network.Run(0.2f);
        var here = guest.Do(() => Scenes.Find<SAMLocal>()!.SceneObject);

        guest.Do(() => Controls.Set("D", true));
        network.Run(1);
        guest.Do(() => Controls.Set("D", false));
        network.Run(1);
        server.Do(() => there.Need<SAMServer>().Move(new(0, 7, 2)));
        guest.Do(() => here.Need<SAMServer>().Move(new(0, 7, 2)));

        Assert.InRange(Vector3.Distance(there.Position, start + new Vector3(5, 0, 2)), 0, 0.3f);
        Assert.InRange(Vector3.Distance(here.Position, start + new Vector3(5, 0, 0)), 0, 0.3f);
    }
}
