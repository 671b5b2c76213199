namespace Zarvel.Game.Loadout;

/// <summary>Marks a match in which a most valuable player is named; <see cref="MatchReporter"/> names him.</summary>
public sealed class MVPSystem : Component;

/// <summary>Marks a match in which the most valuable player may be hunted.</summary>
public sealed class MVPHunter : Component;
