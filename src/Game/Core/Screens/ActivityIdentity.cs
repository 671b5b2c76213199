namespace Zarvel.Game.Core;

// SHELL(ui)
public class ActivityIdentity;
