using System.Net;
using System.Net.Sockets;

namespace Zarvel.Engine.Tests;

public sealed class HostilePeerTests
{
    // Object 1 is the placed probe, whose calls are Hit, Count, Whisper, Heal and Echo; the attacker owns object 4.
    [Theory]
    [InlineData("an empty message", "")]
    [InlineData("an unknown kind", "EE0102")]
    [InlineData("a message that only servers send", "0901")]
    [InlineData("an unknown message", "01AABBCCDD")]
    [InlineData("a second player", "0301")]
    [InlineData("a call that only servers make", "0A010000")]
    [InlineData("an unknown component", "0A010900")]
    [InlineData("an unknown call", "0A010063")]
    [InlineData("a truncated argument", "0A040003" + "0000")]
    [InlineData("bytes behind the arguments", "0A040003" + "0000803F" + "00")]
    [InlineData("not a number", "0A040003" + "0000C07F")]
    [InlineData("two billion elements", "0A010004" + "FFFFFF7F" + "00000000")]
    [InlineData("a day that the week lacks", "0A010004" + "00000000" + "09000000")]
    public void A_malformed_message_drops_only_its_sender(string _, string hex) =>
        Attack(line => line.Queue(Writer(Convert.FromHexString(hex))));

    [Fact]
    public void So_does_a_flood_of_well_formed_ones() => Attack(line =>
    {
        for (var i = 0; i < 201; i++)
            line.Queue(Writer(Convert.FromHexString("0A040003" + "00000000")));
    });

    [Fact]
    public void So_does_a_flood_of_small_packets_that_goes_on()
    {
        using var peers = new Peers();
        var honest = peers.Join();
        var attacker = peers.Join();

        for (var frame = 0; frame < 300 && attacker.Own is { } own; frame++)
        {
            for (var i = 0; i < 200; i++)
                attacker.Do(() => own.Heal(1));
            peers.Step();
        }

        Assert.Single(peers.Host.Logged, line => line.StartsWith("Dropped"));
        AssertUnharmed(peers, honest);
    }

    [Fact]
    public void So_does_a_pose_outside_the_world() =>
        Attack(line => line.QueuePose(Writer(Convert.FromHexString("0401" + "000000" + "0000807F" + "0000000000000000" + "0000"))));

    [Fact]
    public void So_does_an_oversized_message() => Attack(line => line.Queue(Writer(new byte[100_000])));

    [Fact]
    public void Random_bytes_never_reach_the_game()
    {
        using var peers = new Peers();
        var honest = peers.Join();
        using var raw = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var random = new Random(1);
        for (var round = 0; round < 100; round++)
        {
            var attacker = peers.Join();
            for (var i = 0; i < 20; i++)
            {
                byte[] noise = [.. Enumerable.Range(0, random.Next(1, 24)).Select(_ => (byte)random.Next(random.Next(2) == 0 ? 12 : 256))];
                raw.Send(noise, new IPEndPoint(IPAddress.Loopback, peers.Host.Port));
                attacker.Do(() => NetworkManager.ServerConnection!.Queue(Writer(noise)));
            }

            peers.RunUntil(() => attacker.Scene == "Menu", seconds: 1);
            peers.Remove(attacker);
        }

        AssertUnharmed(peers, honest);
    }

    [Fact]
    public void Who_never_authenticates_learns_nothing_and_is_dropped()
    {
        using var peers = new Peers();
        var server = peers.Add(new TestPeer(new Mute()));
        server.Do(server.Manager.StartServer);
        var client = peers.Add(new TestPeer(new Mute())).Join(server.Port);

        Assert.InRange(peers.RunUntil(() => client.Scene != "" && client.Do(() => !NetworkManager.IsClient)), 5, 5.5f);
        Assert.Single(server.Probes);
    }

    [Theory]
    [InlineData("Novelty", 0)]
    [InlineData(null, 1)]
    public void Another_build_is_told_so(string? template, uint data)
    {
        using var peers = new Peers();
        peers.Expect("another build");
        var client = peers.Add(new TestPeer(null, template is null ? [] : [new Template(template, () => new SceneObject())]));
        client.Manager.SharedData = data;
        client.Join(peers.Host.Port);

        peers.RunUntil(() => client.Scene == "Menu", seconds: 1);

        Assert.Contains(client.Logged, line => line.Contains("another build"));
    }

    /// <summary>No frame waits for the name server, so the answer comes some real time later.</summary>
    [Theory]
    [InlineData("localhost", null)]
    [InlineData("nobody..here", "The server cannot be reached")]
    public void A_server_is_looked_up_by_its_name(string name, string? failure)
    {
        using var peers = new Peers();
        peers.Expect("cannot be reached");
        var client = peers.Add(new TestPeer());
        client.Manager.Address = name;
        client.Join(peers.Host.Port);
        Assert.DoesNotContain(client.Logged, line => line.Contains("cannot be reached"));

        SpinWait.SpinUntil(() =>
        {
            peers.Step();
            return client.Own is not null || client.Manager.Failure is not null;
        }, TimeSpan.FromSeconds(20));

        Assert.Equal((failure is null, failure), (client.Own is not null, client.Manager.Failure));
    }

    [Fact]
    public void Those_who_only_knock_take_no_place_and_the_last_place_goes_to_one_player()
    {
        using var peers = new TestNetwork();
        peers.Expect("The server is full");
        var server = peers.Add(new TestPeer(new Doorman()));
        server.Do(server.Manager.StartServer);
        for (var i = 0; i < 80; i++)
        {
            peers.Add(new TestPeer(new Doorman { Silent = true })).Join(server.Port);
            peers.Step();
        }

        TestPeer[] players = [.. Enumerable.Range(0, 9).Select(_ => peers.Add(new TestPeer(new Doorman())).Join(server.Port))];
        peers.RunUntil(() => players.All(player => player.Own is not null || player.Manager.Failure is not null), seconds: 2);

        Assert.Equal("The server is full", Assert.Single(players, player => player.Own is null).Manager.Failure);
        Assert.InRange(server.Do(() => NetworkManager.Connections.Count), 8, 8 + 64);
    }

    sealed class Doorman : NetworkAuthenticator
    {
        public bool Silent { get; init; }

        protected override void OnStartServer() =>
            Manager.OnServerMessage<string>((from, _) => ServerAccept(from), beforeAuthentication: true);

        protected override void OnClientAuthenticate()
        {
            if (Silent)
                return;

            NetworkManager.ServerConnection!.Send("Hello");
            ClientAccept();
        }
    }

    static void Attack(Action<Connection> attack)
    {
        using var peers = new Peers();
        var honest = peers.Join();
        var attacker = peers.Join();
        Assert.Equal(4u, attacker.Own!.NetId);

        attacker.Do(() => attack(NetworkManager.ServerConnection!));
        peers.RunUntil(() => attacker.Scene == "Menu");

        Assert.Single(peers.Host.Logged, line => line.StartsWith("Dropped"));
        AssertUnharmed(peers, honest);
    }

    static void AssertUnharmed(Peers peers, TestPeer honest)
    {
        honest.Do(() => honest.Own!.Heal(1));
        peers.RunUntil(() => honest is { Own.Health: 101, Probes.Count: 3 }, seconds: 1);
        Assert.Empty(peers.Errors);
    }

    static WireWriter Writer(byte[] bytes)
    {
        var writer = new WireWriter();
        writer.WriteRaw(bytes);
        return writer;
    }

    sealed class Mute : NetworkAuthenticator
    {
        protected override void OnClientAuthenticate() { }
    }
}
