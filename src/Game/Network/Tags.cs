namespace Zarvel.Game.Network;

/// <summary>The tags that scene objects carry.</summary>
public static class Tags
{
    /// <summary>The root object of every fighter.</summary>
    public const string Player = "Player";
    public const string FloorConcrete = "FloorConcrete";
    public const string FloorMetal = "FloorMetal";
}
