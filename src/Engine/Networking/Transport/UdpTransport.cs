namespace Zarvel.Engine;

/// <summary>Gives the network manager beside it a reliable-UDP socket.</summary>
public sealed class UdpTransport : Component
{
    /// <summary>Where a server listens and a client connects; with 0 a server takes any free port.</summary>
    public ushort Port { get; set; }

    internal int ListeningPort => App.Current.Setup.FreePorts ? 0 : Port;
}
