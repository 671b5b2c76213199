namespace Zarvel.Game.Loadout;

/// <summary>What a player can be rewarded for or told of in a fight.</summary>
public enum Achievements
{
    DoubleKill,
    TrippleKill,
    QuadraKill,
    KillingSpree,
    Domination,
    God,
    Kill,
    Death,
    Headshot,
    TeamKill,
    RevengeSuccess,
    RevengeFailed,
    RevengeDenied,
    RevengeIssued,
    RevengeReceived,
    Assist,
}
