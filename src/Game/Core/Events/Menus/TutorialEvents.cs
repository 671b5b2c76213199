namespace Zarvel.Game.Core;

/// <summary>Request to run an action-button tutorial.</summary>
public readonly record struct ActionTutorialsReqeustEvent;

public readonly record struct LeagueTutorialHideViewRequestEvent;

public readonly record struct LeagueTutorialShowViewRequestEvent;

/// <summary>A tutorial target was hit in the head.</summary>
public readonly record struct HeadShotEvent;

/// <summary>Register a world object for an off-screen HUD pointer.</summary>
public readonly record struct RegisterTransformToPointEvent(SceneObject TransformToMonitor);

/// <summary>Run the start-sequence tutorials in the main menu.</summary>
public readonly record struct RunStartSequenceTutorialsEvent;

/// <summary>The sensitivity tutorial screen closed.</summary>
public readonly record struct SensitivityTutorialEndEvent;

/// <summary>The sensitivity tutorial screen opened.</summary>
public readonly record struct SensitivityTutorialStartEvent;

public readonly record struct TargetTutorialDieEvent(TargetTutorial Target);

public readonly record struct TargetTutorialHitEvent(TargetTutorial Target, float HitDamage);

public readonly record struct TutorialStarterRunNextEvent(string Identifier);

/// <summary>Unregister a world object from the off-screen HUD pointers.</summary>
public readonly record struct UnRegisterTransformToPointEvent(SceneObject TransformToMonitor);
