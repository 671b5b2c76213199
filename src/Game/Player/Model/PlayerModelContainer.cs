namespace Zarvel.Game.Player;

// SHELL(figures)
public class PlayerModelContainer;
