using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Tests;

public sealed class GuestMovementTests
{
    [Fact]
    public void Over_a_bad_line_a_guest_slides_into_cover_and_the_host_sees_him_duck_and_rise_there()
    {
        using var network = new RemoteMatch();
        var host = network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        host.RunUntil(GamePhase.Attack);
        var client = network.Join(network.AddRelay(RemoteMatch.PortOf(host), delay: 0.08f, loss: 0.05f).Port);
        var guest = network.EnterPlay(client);
        var twin = RemoteMatch.TwinAt(host, guest);

        var face = Scenes.FindAll<BoxCover>().SelectMany(cover => cover.Faces)
            .Where(face => face is { Active: true, Height: < 1.8f, Width: <= 2 })
            .MinBy(face => Vector3.Distance(face.Center, guest.SceneObject.Position));
        guest.SceneObject.Need<PlayerMovementController>().Teleport(NavMeshPathfinding.SamplePosition(face.Center + face.Normal * 3));
        guest.SceneObject.Need<LocalPlayerCameraController>().SetRotation((-face.Normal).Yaw);
        network.Run(0.4f);
        Pilot.Hold("Space");
        network.RunUntil(() => guest.SceneObject.Need<PlayerStance>().CurrentStance.Has(Stance.Crouching | Stance.CanLeanOut), seconds: 2);

        network.RunUntil(() => Vector3.Distance(twin.SceneObject.Position, guest.SceneObject.Position) < 0.01f, seconds: 3);
        network.RunUntil(() => twin.Body.Head!.Position.Y < face.Height, seconds: 3);
        Pilot.Hold("C", "MouseRight");
        network.RunUntil(() => twin.Body.Head!.Position.Y > face.Height, seconds: 3);
        Assert.Empty(network.Errors);
    }
}
