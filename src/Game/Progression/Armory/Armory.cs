namespace Zarvel.Game.Progression;

/// <summary>The weapon groups of the armory.</summary>
public enum Armory
{
    None,
    All,
    Grenades,
    SideArms,
    Smgs,
    Shotguns,
    Rifles,
    Snipes,
    Heavy,
}
