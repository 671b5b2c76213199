namespace Zarvel.Game.Loadout;

/// <summary>The ammunition on sale; the names are the ids of its prices.</summary>
public enum AmmoType
{
    Primary,
    Secondary,
}
