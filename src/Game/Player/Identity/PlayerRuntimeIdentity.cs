namespace Zarvel.Game.Player;

// SHELL(net)
public class PlayerRuntimeIdentity;
