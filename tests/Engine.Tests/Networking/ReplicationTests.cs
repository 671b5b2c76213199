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
    public void A_player_starts_with_its_ownership_known()
    {
        Assert.Equal(["server", "client", "mine", "start with 100"], Host.Own!.Heard);
        Assert.Equal(["server", "start with 100", "client"], Host.Placed.Heard);
        Assert.Equal(["client", "mine", "start with 100"], _peers.Join().Own!.Heard);
    }

    [Fact]
    public void A_newcomer_has_all_values_before_anything_starts()
    {
        Host.Do(() =>
        {
            Host.Placed.Health = 40;
            Host.Placed.Friend = Host.Own;
            Host.Placed.Table["kept"] = 7;
        });

        var placed = _peers.Join().Placed;

        Assert.Equal(["health 40", $"friend {Host.Own!.NetId}", "client", "start with 40"], placed.Heard);
        Assert.Equal([new("kept", 7u)], placed.Table);
    }

    [Fact]
    public void A_client_sees_the_servers_order_and_a_host_its_final_values()
    {
        var client = _peers.Join();
        var here = Host.Do(() => NetworkManager.Spawn(Probe.Template).Need<Probe>());
        _peers.Step(2);
        var there = client.Twin(here);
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
    public void Only_the_owner_commands_unless_the_command_is_open()
    {
        var client = _peers.Join();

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
    public void What_a_client_owns_or_owned_goes_with_it()
    {
        var client = _peers.Join();
        var first = client.Own!;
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
    public void Clients_follow_a_scene_change_and_leave_with_the_host()
    {
        var client = _peers.Join();

        Host.Do(() => Host.Manager.ChangeScene("Scenes/Other"));
        _peers.RunUntil(() => client is { Scene: "Other", Own: not null, Probes.Count: 3 });
        Host.Do(Host.Manager.Stop);

        _peers.RunUntil(() => client.Scene == "Menu" && Host.Scene == "Menu", seconds: 1);
    }

    [Fact]
    public void Nothing_connects_or_times_out_while_the_scene_is_held()
    {
        var host = _peers.Add(new TestPeer());
        host.Do(host.Manager.StartHost);
        host.Manager.Loading!.Hold = true;
        var client = _peers.Add(new TestPeer()).Join(host.Port);

        _peers.Run(10);
        Assert.Empty(host.Probes);
        host.Manager.Loading.Hold = false;

        _peers.RunUntil(() => host.Own is not null && client.Own is not null, seconds: 1);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.08f, 0.05f)]
    public void Over_a_bad_line_calls_keep_their_order_and_movement_stays_smooth(float delay, float loss)
    {
        const float Speed = 6;
        var relay = delay > 0 ? _peers.AddRelay(Host.Port, delay, loss) : null;
        var client = _peers.Join(relay?.Port);
        (SceneObject Driven, SceneObject Shown)[] runners =
        [
            (Host.Own!.SceneObject, client.Twin(Host.Own).SceneObject),
            (client.Own!.SceneObject, Host.Twin(client.Own).SceneObject),
        ];
        _peers.Run(1);

        float worstJump = 0;
        for (var frame = 0; frame < 360; frame++)
        {
            // Runs, turns back, rests, runs on, rests.
            var step = (frame / 60) switch { 0 or 3 or 4 => 1, 1 => -1, _ => 0 } * Speed / 45;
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

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(0.08f, 0, 0.95f)]
    [InlineData(0.08f, 0.05f, 0.5f)]
    public void A_command_can_be_judged_by_what_its_sender_saw(float delay, float loss, float shareSeenRight)
    {
        const float StepLength = 8 / 45f;
        var client = _peers.Join(delay > 0 ? _peers.AddRelay(Host.Port, delay, loss).Port : null);
        var other = _peers.Join(delay > 0 ? _peers.AddRelay(Host.Port, delay, loss).Port : null);
        foreach (var (runner, there) in new[] { (Host.Own!, Host.Own!), (other.Own!, Host.Twin(other.Own!)) })
        {
            var sights = Host.Twin(client.Own!).Sights;
            sights.Clear();
            for (var frame = 0; frame < 180; frame++)
            {
                runner.SceneObject.Position += Vector3.UnitX * StepLength;
                _peers.Step();
                var present = there.SceneObject.Position;
                if (frame > 45)
                    client.Do(() => client.Own!.See(runner.NetId, client.Twin(runner).SceneObject.Position));
                Assert.Equal(present, there.SceneObject.Position);
            }

            _peers.Run(1);
            Assert.Equal(134, sights.Count);
            var right = sights.Count(sight => Vector3.Distance(sight.Claimed, sight.Found) < StepLength);
            Assert.InRange(right, (int)(sights.Count * shareSeenRight), sights.Count);
        }
    }

    [Fact]
    public void A_teleport_is_not_blended()
    {
        var client = _peers.Join();
        var shown = client.Twin(Host.Own!).SceneObject;
        _peers.Run(0.5f);

        Host.Own!.SceneObject.Position = new Vector3(30, 0, 0);
        Host.Own.Get<NetworkTransform>()!.Teleported();
        HashSet<float> seen = [shown.Position.X];
        for (var frame = 0; frame < 20; frame++, seen.Add(shown.Position.X))
        {
            client.Do(() => client.Own!.See(Host.Own.NetId, shown.Position));
            _peers.Step();
        }

        Assert.Equal([0, 30], seen);
        Assert.Superset(Host.Twin(client.Own!).Sights.Select(sight => sight.Found.X).ToHashSet(), seen);
    }
}
