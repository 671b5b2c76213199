namespace Zarvel.Game.Input;

/// <summary>Marks the part of the HUD that shows the ammunition.</summary>
public sealed class AmmoPanel : Component;
