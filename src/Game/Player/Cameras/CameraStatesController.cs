/*
 * Each frame step tries the configured states in order against the fighter's animator and hands
 * the first match, or else the default camera, to the third-person controller. Events supply the
 * animator, turn the choosing on and off, and release a held aim camera. The current camera is
 * remembered by the third-person controller, so only a real change leads to a switch. Until an
 * animator has arrived, nothing is chosen.
 */
namespace Zarvel.Game.Player;

/// <summary>Picks the third-person camera that fits what the local fighter's animator shows.</summary>
public sealed class CameraStatesController : BusComponent, IFrameStep
{
    [Inject] PlayerStanceInformer _stanceInformer = null!;

    Animator? _animator;
    bool _choosing = true;
    bool _usingAimCamera;

    public enum ComparisonEnum
    {
        Equal,
        GreaterThan,
        LessThan,
    }

    public required TPPSubCameraController TppSubCameraController { private get; init; }
    public required VirtualCamera DefaultCamera { private get; init; }

    /// <summary>The first one that holds wins.</summary>
    public required State[] States { private get; init; }

    /// <summary>
    /// An event without an animator keeps the previous one.
    /// </summary>
    [Subscribe]
    public void OnSetCameraStateAnimator(SetCameraStateAnimatorEvent e) => _animator = e.Animator ?? _animator;

    [Subscribe]
    public void OnSetCameraStatesEnabled(SetCameraStatesEnabledEvent e) => _choosing = e.Enabled;

    /// <summary>
    /// Dropping the flag lets the next step choose afresh even while he aims. It is set again only
    /// when a step switches to an aim camera.
    /// </summary>
    [Subscribe]
    public void OnSwapShoulderRequest(SwapShoulderRequestEvent e) => _usingAimCamera = false;

    // An aim camera is held on to while the player aims: a change would pull the crosshair off his target.
    void IFrameStep.FrameStep()
    {
        if (!_animator.Exists() || !_choosing || (_usingAimCamera && _stanceInformer.Aiming()))
            return;

        var camera = Choose(_animator);
        if (camera == TppSubCameraController.CurrentCamera)
            return;
        TppSubCameraController.SetCamera(camera);
        _usingAimCamera = TPPSubCameraController.IsAimCamera(camera);
    }

    VirtualCamera Choose(Animator animator)
    {
        foreach (var state in States)
        {
            if (state.Holds(animator))
                return state.Camera;
        }

        return DefaultCamera;
    }

    /// <summary>A camera and the animator parameters that call for it.</summary>
    public sealed record State(VirtualCamera Camera, BoolValue[] Booleans, FloatValue[] Floats, bool Enabled = true)
    {
        public string Name => Camera.SceneObject.Name;

        /// <summary>
        /// The conditions are joined by "and", and the first that fails ends the test. With both
        /// lists empty an enabled state holds at once, so whatever stands after it in States is not
        /// reached.
        /// </summary>
        public bool Holds(Animator animator)
        {
            foreach (var condition in Booleans)
            {
                if (!condition.Evaluate(animator.GetBool(condition.Hash)))
                    return false;
            }

            foreach (var condition in Floats)
            {
                if (!condition.Evaluate(animator.GetFloat(condition.Hash)))
                    return false;
            }

            return Enabled;
        }
    }

    /// <summary>A condition on the animator parameter of that name.</summary>
    public abstract record Value<T>(string Name)
    {
        internal int Hash { get; } = Animator.Hash(Name);

        public abstract bool Evaluate(T value);
    }

    public sealed record BoolValue(string Name, bool Value) : Value<bool>(Name)
    {
        public override bool Evaluate(bool value) => value == Value;
    }

    public sealed record FloatValue(string Name, ComparisonEnum Comparison, float Value) : Value<float>(Name)
    {
        /// <summary>
        /// Both bounds are strict: with a Value of 0.5, a parameter of 0.5 fails GreaterThan and
        /// LessThan alike. Equal takes the last arm and compares exactly.
        /// </summary>
        public override bool Evaluate(float value) => Comparison switch
        {
            ComparisonEnum.GreaterThan => value > Value,
            ComparisonEnum.LessThan => value < Value,
            _ => value == Value,
        };
    }
}
