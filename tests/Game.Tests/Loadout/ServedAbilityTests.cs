namespace Zarvel.Game.Tests;

public sealed class ServedAbilityTests
{
    /// <summary>Such a server runs no hooks of its own accord.</summary>
    [Fact]
    public void A_dedicated_server_sees_a_shield_carried_and_takes_it_away_when_it_breaks()
    {
        using var network = new RemoteMatch();
        var server = network.Serve();
        var client = network.Join(RemoteMatch.PortOf(server));
        var own = network.EnterPlay(client);
        client.Do(() => own.Get<PerkManager>()!.EquipRequest(Perk.Shield));
        network.Run(0.2f);
        client.Do(() => Post(new ShieldInputEvent()));
        network.Run(0.3f);
        var shields = RemoteMatch.TwinAt(server, own).Get<PlayerShieldController>()!;
        Assert.True(shields.CarryingShield);

        server.Do(() => Scenes.Find<Shield>()!.DealDamage(1000));
        network.Run(0.3f);

        Assert.Null(client.Do(() => Scenes.Find<Shield>()));
        Assert.False(shields.CarryingShield);
    }

    /// <summary>He runs on his own client, but only the server knows who stands in it.</summary>
    [Fact]
    public void A_puddle_slows_a_guest_until_he_is_out_of_it()
    {
        using var network = new RemoteMatch();
        var server = network.Serve();
        var client = network.Join(RemoteMatch.PortOf(server));
        var own = network.EnterPlay(client);
        client.Do(() => Controls.Set("W", true));
        network.Run(0.5f);
        var speed = own.Get<PlayerMovementController>()!.MaxMoveSpeed;

        server.Do(() => RemoteMatch.TwinAt(server, own).Get<PlayerStateController>()!.ApplyState(PlayerStateType.Slowdown, 0.5f));
        network.Run(0.3f);
        Assert.Equal(0.2f * speed, own.Get<PlayerMovementController>()!.MaxMoveSpeed, 0.01f);
        network.Run(0.5f);
        Assert.Equal(speed, own.Get<PlayerMovementController>()!.MaxMoveSpeed, 0.01f);
    }
}
