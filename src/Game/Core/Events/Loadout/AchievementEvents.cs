namespace Zarvel.Game.Core;

/// <summary>How a revenge ended.</summary>
public enum RevengeResult
{
    Prevented,
    Succeded,
}

/// <summary>The local player's match fame changed.</summary>
public readonly record struct LocalPlayerFameUpdatedEvent(int OldFame, int CurrentFame);

/// <summary>Server: a player reached an achievement (kill spree or multi-kill).</summary>
public readonly record struct ServerAchievementPassedEvent(PlayerRuntimeIdentity Identity, AchievementBase Achievement);

public readonly record struct ServerPlayerPassedKillSpreeAchivementEvent(
    PlayerTeamController Controller,
    KillSpreeAchievementData Achievement);

public readonly record struct ServerPlayerPassedMultiKillAchivementEvent(
    PlayerTeamController Controller,
    MultKillSystem.MultiKillAchievement Achievement);

/// <summary>Server: a revenge was issued from one player against another.</summary>
public readonly record struct ServerRevengeIssuedEvent(uint Issuer, uint Receiver);

public readonly record struct ServerRevengeResolvedEvent(uint Issuer, uint Receiver, RevengeResult Result);

/// <summary>
/// An achievement of a player over an enemy to be shown as a HUD message and sound;
/// client side.
/// </summary>
public readonly record struct AchivementMessege(PlayerTeamController Player, PlayerTeamController? Enemy, Achievements Type);

/// <summary>Fame to add to a player, handled by the server systems.</summary>
public readonly record struct AddFameEvent(int Fame, uint MappedId);

public readonly record struct IssuedRevengesStateUpdated(IReadOnlyList<PlayerTeamController> IssuedRevenges);

public readonly record struct ReceivedRevengesStateUpdated(IReadOnlyList<PlayerTeamController> RevengesReceived);
