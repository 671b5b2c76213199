namespace Zarvel.Content;

/// <summary>One stop of the onboarding yard, named like the tutorial's segment that is played there.</summary>
/// <param name="Zone">The index of the zone that turns blue when it is passed.</param>
/// <param name="Trigger">Where it begins: all of the lane up to its door, so that nobody gets past unnoticed.</param>
/// <param name="Start">Where a player who has died tries again.</param>
/// <param name="Area">A place that its hints send the player to.</param>
public sealed record RoomStation(string Name, int Zone, Volume Trigger, Vector3 Start, Volume? Area = null);

/// <summary>One zone of the onboarding yard's line, by the middle of its underside.</summary>
public sealed record RoomZone(YardZoneType ZoneType, Ownership Owner, Vector3 At, Vector3 Size);
