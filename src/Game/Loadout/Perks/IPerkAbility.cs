namespace Zarvel.Game.Loadout;

/// <summary>A perk that is used by a key: it tells the HUD which, and how far it is.</summary>
public interface IPerkAbility
{
    Perk Perk { get; }

    /// <summary>The one of the <see cref="ActionNames"/> whose key uses it.</summary>
    string Action { get; }

    AbilityState State { get; }
}
