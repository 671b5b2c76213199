namespace Zarvel.Game.Loadout;

/// <summary>Carries the server's achievements to every client, and news of a revenge to those whom it concerns.</summary>
public sealed class AchivementMessenger : NetworkComponent
{
    [Inject] readonly TeamManager _teamManager = null!;

    public required UIMessegeSettingsSO _messegeSettings;

    [Subscribe]
    public void OnServerAchievementPassed(ServerAchievementPassedEvent e) =>
        OnAchivementPassed(e.Identity.Get<PlayerTeamController>(), e.Achievement.Achievement);

    [Subscribe]
    public void OnServerRevengeIssued(ServerRevengeIssuedEvent e)
    {
        if (_messegeSettings.GetMessege(Achievements.RevengeIssued).Receiver == UIMessegeSettingsSO.Receiver.Enemy)
            Tell(e.Receiver, Achievements.RevengeReceived, e.Issuer);
        else
            Tell(e.Issuer, Achievements.RevengeIssued, e.Receiver);
    }

    [Subscribe]
    public void OnServerRevengeResolved(ServerRevengeResolvedEvent e)
    {
        var prevented = e.Result == RevengeResult.Prevented;
        Tell(e.Issuer, prevented ? Achievements.RevengeFailed : Achievements.RevengeSuccess, e.Receiver);
        if (prevented)
            Tell(e.Receiver, Achievements.RevengeDenied, e.Issuer);
    }

    protected override void OnStartServer() => Register(this);

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    void Tell(uint playerId, Achievements type, uint enemyId)
    {
        if (_teamManager.GetPlayer(playerId) is { Connection: { } connection } player)
            TargetRpcRevenge(connection, type, player, _teamManager.GetPlayer(enemyId));
    }

    [ToAll]
    void OnAchivementPassed(PlayerTeamController? player, Achievements achievement)
    {
        if (Sent(player, achievement))
            return;
        if (player.Exists())
            Post(new AchivementMessege(player, null, achievement));
    }

    [ToOne]
    void TargetRpcRevenge(Connection? connection, Achievements type, PlayerTeamController? player, PlayerTeamController? enemy)
    {
        if (Sent(type, player, enemy, to: connection))
            return;
        if (player.Exists())
            Post(new AchivementMessege(player, enemy, type));
    }
}
