namespace Zarvel.Game.Hud;

/// <summary>Gives the HUD's messages an identity on the network; <see cref="AchivementMessenger"/> does the carrying.</summary>
public sealed class UIHUDMessegesCommunication : NetworkComponent;
