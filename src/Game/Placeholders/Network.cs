namespace Zarvel.Game.Network;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class NetworkPlaceholder;
