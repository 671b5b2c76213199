namespace Zarvel.Game.Core;

/// <summary>The layers of scene objects, by the names that the data's masks use.</summary>
public static class GameLayers
{
    /// <summary>Carries nothing that can be shot.</summary>
    public const int Default = 0;
    public const int UI = 5;
    public const int Floor = 8;
    public const int Wall = 9;
    public const int Cover = 10;
    public const int Crate = 11;
    public const int Shield = 12;

    /// <summary>Hit boxes.</summary>
    public const int PlayerCollider = 13;
    public const int LocalPlayerCollider = 14;

    /// <summary>The capsules that fighters walk with.</summary>
    public const int Player = 15;
    public const int PlayerVaulting = 16;
    public const int AutoFireTarget = 17;
    public const int Trigger = 18;
    public const int Grenade = 19;
    public const int Reservation = 20;
    public const int Smoke = 21;
    public const int MovingPlatform = 22;

    /// <summary>Stops walking capsules and nothing else.</summary>
    public const int Gate = 23;
    public const int Tile = 29;
    public const int OtherTeamView = 30;
}
