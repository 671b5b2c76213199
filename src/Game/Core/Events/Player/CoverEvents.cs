namespace Zarvel.Game.Core;

/// <summary>The local cover search found new slide targets to the front, right, left and back, and a lean direction.</summary>
public readonly record struct CoverMoveDataUpdatedEvent(
    CoverMoveData CoverMoveDataFront,
    CoverMoveData CoverMoveDataRight,
    CoverMoveData CoverMoveDataLeft,
    CoverMoveData CoverMoveDataBack,
    int LeanDirection);

/// <summary>A character's lean-out changed.</summary>
public readonly record struct CurrentLeanOutChangedEvent(int SceneObjectId, float CurrentLeanOut, float NormalizedLeanOut);

public readonly record struct LeanOutDirectionChangedEvent(int SceneObjectId, int LeanOutDirection);

public readonly record struct SetAimWithoutWeaponReadyEvent(bool Aim);

/// <summary>A character's stance changed.</summary>
public readonly record struct StanceChangedEvent(int SceneObjectId, PlayerStance.Stance Stance, PlayerStance.Stance PreviousStance);
