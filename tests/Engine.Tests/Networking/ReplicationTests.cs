namespace Zarvel.Engine.Tests;

public sealed class ReplicationTests : IDisposable
{
    readonly Peers _peers = new();

    TestPeer Host => _peers.Host;

    public void Dispose()
    {
        Assert.Empty(_peers.Errors);
        _peers.Dispose();
    }

    [Fact]
    public void APlayerStartsWithItsOwnershipKnown()
    {
        Assert.Equal(["server", "client", "mine", "start with 100"], Host.Own!.Heard);
        Assert.Equal(["server", "start with 100", "client"], Host.Placed.Heard);
        Assert.Equal(["client", "mine", "start with 100"], _peers.Join().Own!.Heard);
    }

    [Fact]
    public void ANewcomerHasAllValuesBeforeAnythingStarts()
    {
        Host.Do(() =>
        {
            Host.Placed.Health = 40;
            Host.Placed.Friend = Host.Own;
            Host.Placed.Table["kept"] = 7;
        });

        Probe placed = _peers.Join().Placed;

        Assert.Equal(["health 40", $"friend {Host.Own!.NetId}", "client", "start with 40"], placed.Heard);
        Assert.Equal([new("kept", 7u)], placed.Table);
    }

    [Fact]
    public void AClientSeesTheServersOrderAndAHostItsFinalValues()
    {
        TestPeer client = _peers.Join();
        Probe here = Host.Do(() => NetworkManager.Spawn(Probe.Template).Need<Probe>());
        _peers.Step(2);
        Probe there = client.Twin(here);
        here.Heard.Clear();
        there.Heard.Clear();

        Host.Do(() =>
        {
            here.Hit();
            here.SyncHealth(here.Health, 60);
            here.Hit();
            here.Health = 0;
            NetworkManager.Despawn(here.SceneObject);
        });
        _peers.Step(2);

        Assert.Equal(["health 60", "health 60", "health 0", "hit at 0", "hit at 0", "destroyed"], here.Heard);
        Assert.Equal(["hit at 100", "health 60", "hit at 60", "health 0", "destroyed"], there.Heard);
    }

    [Fact]
    public void OnlyTheOwnerCommandsUnlessTheCommandIsOpen()
    {
        TestPeer client = _peers.Join();

        client.Do(() =>
        {
            client.Own!.Heal(5);
            client.Twin(Host.Own!).Heal(5);
            client.Placed.Echo([1, 2], DayOfWeek.Friday);
        });
        _peers.Step(3);

        Assert.Equal((105, 100), (client.Own!.Health, Host.Own!.Health));
        Assert.Contains("3 on Friday", client.Placed.Heard);
        Assert.DoesNotContain("3 on Friday", Host.Placed.Heard);
    }

    [Fact]
    public void WhatAClientOwnsOrOwnedGoesWithIt()
    {
        TestPeer client = _peers.Join();
        Probe first = client.Own!;
        Host.Do(() => NetworkManager.ReplacePlayer(Host.Twin(first).Connection!, NetworkManager.Spawn(Probe.Template)));
        _peers.Step(2);
        Assert.Equal("not mine", first.Heard[^1]);
        Assert.NotEqual(first, client.Own);

        client.Do(client.Manager.Stop);
        _peers.Step(3);

        Assert.Equal(2, Host.Probes.Count);
        Assert.Equal("Menu", client.Scene);
    }

    [Fact]
    public void ClientsFollowASceneChangeAndLeaveWithTheHost()
    {
        TestPeer client = _peers.Join();

        Host.Do(() => Host.Manager.ChangeScene("Scenes/Other"));
        _peers.RunUntil(() => client is { Scene: "Other", Own: not null, Probes.Count: 3 });
        Host.Do(Host.Manager.Stop);

        _peers.RunUntil(() => client.Scene == "Menu" && Host.Scene == "Menu", seconds: 1);
    }

    [Fact]
    public void NothingConnectsOrTimesOutWhileTheSceneIsHeld()
    {
        TestPeer host = _peers.Add(new TestPeer());
        host.Do(host.Manager.StartHost);
        host.Manager.Loading!.Hold = true;
        TestPeer client = _peers.Add(new TestPeer()).Join(host.Port);

        _peers.Run(10);
        Assert.Empty(host.Probes);
        host.Manager.Loading.Hold = false;

        _peers.RunUntil(() => host.Own is not null && client.Own is not null, seconds: 1);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.08f, 0.05f)]
    public void OverABadLineCallsKeepTheirOrderAndMovementStaysSmooth(float delay, float loss)
    {
        const float Speed = 6;
        LossyRelay? relay = delay > 0 ? _peers.AddRelay(Host.Port, delay, loss) : null;
        TestPeer client = _peers.Join(relay?.Port);
        (SceneObject Driven, SceneObject Shown)[] runners =
        [
            (Host.Own!.SceneObject, client.Twin(Host.Own).SceneObject),
            (client.Own!.SceneObject, Host.Twin(client.Own).SceneObject),
        ];
        _peers.Run(1);

        float worstJump = 0;
        for (int frame = 0; frame < 360; frame++)
        {
            // Runs, turns back, rests, runs on, rests.
            float step = (frame / 60) switch { 0 or 3 or 4 => 1, 1 => -1, _ => 0 } * Speed / 45;
            Vector3[] before = [.. runners.Select(runner => runner.Shown.Position)];
            Array.ForEach(runners, runner => runner.Driven.Position += new Vector3(step, 0, 0));
            Host.Do(() => Host.Placed.Count(frame));
            _peers.Step();
            worstJump = Math.Max(worstJump, runners.Select((runner, i) => (runner.Shown.Position - before[i]).Length() - Speed / 45).Max());
        }

        _peers.RunUntil(() => client.Placed.Counted.Count >= 360);
        Assert.Equal(Enumerable.Range(0, 360), client.Placed.Counted);
        Assert.InRange(worstJump, 0, 0.1f);
        Assert.All(runners, runner => Assert.Equal(runner.Driven.Position.X, runner.Shown.Position.X, 0.001f));
        Assert.NotEqual(0, relay?.Lost);
    }

    [Fact]
    public void ATeleportIsNotBlended()
    {
        SceneObject shown = _peers.Join().Twin(Host.Own!).SceneObject;
        _peers.Run(0.5f);

        Host.Own!.SceneObject.Position = new Vector3(30, 0, 0);
        Host.Own.Get<NetworkTransform>()!.Teleported();
        HashSet<float> seen = [];
        for (int frame = 0; frame < 20; frame++, seen.Add(shown.Position.X))
            _peers.Step();

        Assert.Equal([0, 30], seen);
    }
}
