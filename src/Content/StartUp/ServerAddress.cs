namespace Zarvel.Content;

/// <summary>Where a server listens.</summary>
public sealed record ServerAddress(string Host, ushort Port = GameLauncher.DefaultPort)
{
    public static ServerAddress Local { get; } = new(GameLauncher.LocalAddress);

    public override string ToString() => $"{Host}:{Port}";
}
