/*
 * Chooses one enemy per frame and pulls the sideways part of a finger's turn towards him. Assist
 * is the entry: it refreshes the target through UpdateAssist, then blends the input with a limited
 * step towards that target. The tracker supplies the visible candidates, and the screen centre
 * decides how strongly each of them pulls. Initialize must come first, since until then the input
 * is passed through unchanged. The public figures are those of the last refresh, and reading them
 * does not renew them.
 */
namespace Zarvel.Game.Input;

/// <summary>Under the scheme of gestures, bends a finger's turn towards an enemy near the middle of the screen.</summary>
public sealed class AimAssist : BusComponent
{
    // A finger that turns by fewer degrees rests, and is never dragged along.
    const float RestingDegrees = 0.05f;

    [Inject] AimAssistTargetTracker _aimAssistTargetTracker = null!;
    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;

    /// <summary>
    /// Outlives frames without a target, so an enemy who comes back into view is taken up again
    /// even if another pulls harder.
    /// </summary>
    AimAssistTarget? _lastAssistedTarget;
    PlayerTeamController? _playerTeamController;
    SceneObject _cameraTransform = null!;
    int _lastUpdateFrame = -1;
    bool _aiming;

    public bool IsActive =>
        NavigationManager.CurrentNavigationType == NavigationType.Buttonless && _debugOptionsManager.GetValue(DebugOption.AimAssist);

    public Vector2 ScreenCenter { get; private set; }
    public AimAssistTarget? Target { get; private set; }
    public bool TargetInArea => Target != null;
    public Vector2 AssistStrength2D => Target?.AssistStrength2D ?? Vector2.Zero;
    public float AssistStrength => Target?.AssistStrength ?? 0;

    /// <summary>The degrees, to the right and down, from the view to the target.</summary>
    public Vector3 TargetAngleDelta { get; private set; }

    [Subscribe]
    public void OnWeaponReady(WeaponReadyEvent e) => _aiming = true;

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e) => _aiming = false;

    public void Initialize(PlayerTeamController playerTeamController, Camera lookCamera)
    {
        if (_playerTeamController != null)
        {
            Log.Error("AimAssist already initialized.", playerTeamController);
            return;
        }

        (_playerTeamController, _cameraTransform) = (playerTeamController, lookCamera.SceneObject);
        _aimAssistTargetTracker.Initialize(playerTeamController, lookCamera);
    }

    public void RecalculateScreenRelatedValues() => ScreenCenter = Screen.Size / 2;

    /// <summary>The turn, in degrees, with its sideways part bent.</summary>
    public Vector2 Assist(float deltaTime, Vector2 lookInputDelta)
    {
        // This also keeps UpdateAssist from running before the player and the camera are set.
        if (_playerTeamController is null)
            return lookInputDelta;

        UpdateAssist();
        if (Target is null || Math.Abs(lookInputDelta.X) <= RestingDegrees)
            return lookInputDelta;

        // With a speed of 60 and a frame of 0.02 s the step is 1.2 degrees. A target 5 degrees to
        // the right is clamped to 1.2, and at weight 0.5 an input of 0.5 becomes 0.85.
        var step = _inputSettings.AimAssistSpeed * deltaTime;
        var toward = Math.Clamp(TargetAngleDelta.X, -step, step);
        var magnetism = _aiming ? _inputSettings.AimAssistAimMagnetism : _inputSettings.AimAssistLookMagnetism;
        var weight = Maths.Clamp01(magnetism * AssistStrength2D.X * Target.MagnetismValue);
        return lookInputDelta with { X = float.Lerp(lookInputDelta.X, toward, weight) };
    }

    void UpdateAssist()
    {
        // Further calls within one frame reuse the target and its angles, but still bend the input
        // they are given.
        if (_lastUpdateFrame == Time.Frame)
            return;

        _lastUpdateFrame = Time.Frame;
        RecalculateScreenRelatedValues();
        Target = IsActive && _playerTeamController!.Vitals.IsAlive ? ChooseTarget() : null;
        _lastAssistedTarget = Target ?? _lastAssistedTarget;
        TargetAngleDelta = Target is null ? Vector3.Zero : DegreesTo(Target.CenterPosition);
    }

    // The last target is kept while it pulls at all, so that the aim does not flutter between two.
    AimAssistTarget? ChooseTarget()
    {
        AimAssistTarget? strongest = null;
        foreach (var target in _aimAssistTargetTracker.GetVisibleTargets())
        {
            target.Weigh(ScreenCenter);
            // Starting from -1 lets a target win whose strength is zero; on a tie the earlier one
            // stays.
            if (target.InOuterRect && target.AssistStrength2D.X > (strongest?.AssistStrength2D.X ?? -1))
                strongest = target;
        }

        // Must follow the loop, which renews the flags read here: the tracker sets Visible, and
        // Weigh sets InOuterRect for those visible.
        return _lastAssistedTarget is { Visible: true, InOuterRect: true } ? _lastAssistedTarget : strongest;
    }

    Vector3 DegreesTo(Vector3 point)
    {
        // In the camera's own axes a point straight ahead gives zero angles. One as far to the
        // right as ahead gives 45 degrees, and Y is negated so that down counts as positive.
        var seen = _cameraTransform.ToLocalDirection(point - _cameraTransform.Position);
        return Vector3.RadiansToDegrees(new Vector3(MathF.Atan2(seen.X, seen.Z), MathF.Atan2(-seen.Y, seen.Z), 0));
    }
}
