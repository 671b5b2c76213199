namespace Zarvel.Game.Combat;

// SHELL(combat)
public class Weapon;
