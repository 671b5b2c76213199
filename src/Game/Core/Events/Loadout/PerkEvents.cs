namespace Zarvel.Game.Core;

public readonly record struct LocalEquipPerkRequestEvent(Perk PerkToEquipp);

public readonly record struct LocalEquippedPerkUpdatedEvent(Perk EquippedPerks);

public readonly record struct LocalUsePerkRequestEvent(Perk PerkToUse);

public readonly record struct ServerMineExplodedEvent(Vector3 Position);

/// <summary>The local player's active armor switched on or off.</summary>
public readonly record struct ActiveArmorStatusChangedEvent(bool Enabled);

/// <summary>Normalised remaining time of the active-armor perk and whether it is on, for the button's timer.</summary>
public readonly record struct ActiveArmorTimerUpdatedEvent(float TimerValueNormalized, bool ActiveArmorEnabled);

/// <summary>The number of mines placed this round changed.</summary>
public readonly record struct MinesPlacedInRoundCountChangedEvent(int MinesPlacedInRound);

/// <summary>Equipped perk data, perk flags and perk points.</summary>
public readonly record struct PerkUpdatedEvent(IReadOnlyList<PerkDataBase> EquippPerkData, Perk EquippedPerks, int CurrentPerkPoints);

/// <summary>The sprint perk switched on or off.</summary>
public readonly record struct SprintPerkStatusChangedEvent(bool Enabled);

/// <summary>Normalised remaining time of the sprint perk and whether it is on.</summary>
public readonly record struct SprintPerkTimerUpdatedEvent(float TimerValueNormalized, bool SprintPerkEnabled);

public readonly record struct TeleportBeaconStatusChangedEvent(bool BeaconPlaced);

public readonly record struct TeleportPerkTimerUpdatedEvent(float TimerValueNormalized);
