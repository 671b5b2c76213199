namespace Zarvel.Game.Loadout;

/// <summary>
/// Tells whoever takes part in the match from whoever stands about in it, or is alone in it. Beginners may miss with every shot, and with
/// the ball one can win without any.
/// </summary>
public sealed class ParticipationSystem(PlayerServerSystems playerSystem) : PlayerServerStateBase(playerSystem)
{
    [Subscribe]
    public void OnServerWeaponShootEvent(ServerWeaponShootEvent e) =>
        Data.TookPart |= IsOwn(e.Shooter.MappedNetId) && PlayerSystem.HasEnemies;

    /// <summary>Grenades and mines are no shots.</summary>
    [Subscribe]
    public void OnServerPlayerDealDamageEvent(ServerPlayerDealDamageEvent e) =>
        Data.TookPart |= IsOwn(e.KillerNetId) && IsEnemy(e.VictimNetId);

    [Subscribe]
    public void OnServerPlayerEnterBallTriggerEvent(ServerPlayerEnterBallTriggerEvent e) =>
        Data.TookPart |= e.PlayerBallController.SceneObject == PlayerSystem.Identity.SceneObject && PlayerSystem.HasEnemies;

    public override void ResetData() => Data.TookPart = false;
}
