/*
 * Swaps the animated figure for a simulated one while Limp is set. Until then FrameStep notes the
 * object's velocity; setting Limp hands it to RagdollMasses with the current bones, and Fall then
 * steps the masses and writes them to the animator until AtRest. The masses live in world space,
 * so the bones are converted to the object's frame on the way out.
 */
namespace Zarvel.Engine;

/// <summary>Lets the human figure of the animator beside it fall limp. It starts from the pose and the speed that the figure has.</summary>
public sealed class Ragdoll : Component, IFrameStep
{
    const float RestSpeed = 0.12f;
    const float RestSeconds = 0.25f;
    const float LongestFall = 4;
    const float TonedSeconds = 1.2f;
    const float Reach = 2;
    const int StepsBetweenLooks = 6;

    static readonly Vector3 Gravity = new(0, -11, 0);

    readonly Collider[] _solids = new Collider[8];
    Animator _animator = null!;
    RagdollMasses _masses = null!;
    Matrix4x4 _gripInHand;
    Vector3 _lastPosition;
    Vector3 _velocity;
    int _solidCount;
    int _steps;
    /// <summary>
    /// Time owed to the simulation. Fall may run it below 0, and the next frame makes up for that.
    /// </summary>
    float _due;
    float _stillSeconds;

    /// <summary>What the body lands on.</summary>
    public required LayerMask Solids { get; init; }

    /// <summary>Whether the body has given way. The caller disables the animator for as long.</summary>
    public bool Limp
    {
        get;
        set
        {
            // A fall starts on the change from false to true; setting true again leaves a running
            // one alone.
            if (value && !field)
                Begin();
            field = value;
        }
    }

    public bool AtRest => _stillSeconds >= RestSeconds || SecondsFallen >= LongestFall;

    float SecondsFallen => _steps * RagdollMasses.StepSeconds;

    public void Push(Vector3 impulse, Vector3 at) => _masses.Push(impulse, at);

    /// <summary>Gives every part of the body this impulse.</summary>
    public void PushAll(Vector3 impulse) => _masses.PushAll(impulse);

    public void FrameStep()
    {
        if (!Limp)
            NoteVelocity();
        else if (!AtRest)
            Fall();
    }

    protected override void OnCreated()
    {
        _animator = SceneObject.Need<Animator>();
        _masses = new RagdollMasses((HumanSkeleton)_animator.Skeleton);
        _lastPosition = SceneObject.Position;
    }

    void NoteVelocity()
    {
        // A frame without time keeps the last velocity instead of dividing by 0.
        if (Time.Delta > 0)
            _velocity = (SceneObject.Position - _lastPosition) / Time.Delta;
        _lastPosition = SceneObject.Position;
    }

    void Begin()
    {
        var bones = _animator.Bones;
        Matrix4x4.Invert(bones[(int)HumanBone.HandR], out var intoHand);
        // The grip in the axes of the right hand, from which Fall puts it back wherever the hand
        // ends up.
        _gripInHand = bones[(int)HumanBone.Grip] * intoHand;

        // Anything faster was a teleport.
        _masses.Begin(bones, SceneObject.Matrix, _velocity.Length() < 15 ? _velocity : Vector3.Zero);
        (_steps, _due, _stillSeconds) = (0, 0, 0);
    }

    void Fall()
    {
        for (_due += Time.Delta; _due > 0 && !AtRest; _due -= RagdollMasses.StepSeconds)
        {
            if (_steps++ % StepsBetweenLooks == 0)
                _solidCount = Physics.Overlap(_masses.Hips, Reach, Solids, _solids, triggers: false);

            // Hips still more than 0.25 up after half a second get a sideways pull, to keep the
            // body from balancing upright.
            var stillUp = SecondsFallen > 0.5f && _masses.Hips.Y > SceneObject.Position.Y + 0.25f;
            var tipping = stillUp ? SceneObject.Right * 4 : Vector3.Zero;
            _masses.Step(Gravity, tipping, toned: SecondsFallen < TonedSeconds, _solids.AsSpan(0, _solidCount));
            // One quick step starts the count again, so rest takes unbroken stillness.
            _stillSeconds = _masses.Speed < RestSpeed ? _stillSeconds + RagdollMasses.StepSeconds : 0;
        }

        Span<Matrix4x4> bones = stackalloc Matrix4x4[_animator.Bones.Length];
        _masses.WriteBones(bones);
        // Has to come before the loop, while the hand is still in world space.
        bones[(int)HumanBone.Grip] = _gripInHand * bones[(int)HumanBone.HandR];
        Matrix4x4.Invert(SceneObject.Matrix, out var intoModel);
        foreach (ref var bone in bones)
            bone *= intoModel;
        _animator.SetBones(bones);
    }
}
