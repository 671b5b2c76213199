namespace Zarvel.Engine.Tests;

public sealed class AnimatorTests : TestApp
{
    static readonly int Lift = Animator.Hash("Lift");
    static readonly int Count = Animator.Hash("Count");

    readonly Animator _animator;

    public AnimatorTests() => _animator = Scenes.Active.Add(new SceneObject("Crane"))
        .Add(new Animator(new Skeleton(["Hook"], [Vector3.UnitY])) { Controller = new Crane("Count") });

    [Fact]
    public void What_hangs_on_a_bone_follows_in_the_same_frame_unless_the_animator_is_disabled()
    {
        var hook = _animator.Bone("Hook");
        _animator.SetFloat(Lift, 3);
        Step();
        Assert.Equal(3, hook.Position.Y);
        Assert.Equal(new Vector3(0, 3, 0), Vector3.Transform(Vector3.UnitY, _animator.Skin[0]));

        _animator.Enabled = false;
        _animator.SetFloat(Lift, 5);
        Step();
        Assert.Equal(3, hook.Position.Y);
    }

    [Fact]
    public void Another_controller_keeps_the_shared_parameters_and_a_rebind_resets_them()
    {
        _animator.SetFloat(Lift, 3);
        _animator.SetInteger(Count, int.MaxValue - 1);
        Assert.Equal(int.MaxValue - 1, _animator.GetInteger(Count));

        _animator.Controller = new Crane("Other");
        Assert.Equal((3, 0), (_animator.GetFloat(Lift), _animator.GetInteger(Count)));

        _animator.Rebind();
        Assert.Equal(1, _animator.GetFloat(Lift));
    }

    [Fact]
    public void A_cross_fade_is_a_transition_until_its_time_is_up()
    {
        var layer = _animator.Layers[0];
        _animator.CrossFade("Busy", 0.25f);
        Run(0.2f);
        Assert.Equal((Animator.Hash("Idle"), Animator.Hash("Busy"), true), (layer.State, layer.NextState, layer.Transition != 0));

        Run(0.1f);
        Assert.Equal((Animator.Hash("Busy"), false), (layer.State, layer.InTransition));
    }

    [Fact]
    public void What_a_peer_could_send_wrongly_changes_nothing()
    {
        _animator.SetFloat(Lift, float.NaN);
        _animator.SetFloat(Lift, float.PositiveInfinity, 0.1f, 0.02f);
        _animator.SetTrigger(12345);
        _animator.SetTrigger(0);
        _animator.Play(12345);
        _animator.Play("Busy", layer: 7);
        _animator.Play("Busy", phase: float.NaN);

        Assert.Equal((1, false, Animator.Hash("Idle")), (_animator.GetFloat(Lift), _animator.GetBool(12345), _animator.Layers[0].State));
        Assert.False(_animator.GetBool(0));
    }

    sealed class Crane(string counter) : AnimatorController
    {
        public override IReadOnlyList<AnimatorParameter> Parameters { get; } =
            [new("Lift", ParameterKind.Float, 1), new(counter, ParameterKind.Int)];

        public override IReadOnlyList<AnimatorState> States { get; } = [new("Idle"), new("Busy")];

        public override object NewMemory(Animator animator) => new();

        public override void Pose(Animator animator, object memory, float seconds, Span<Matrix4x4> bones) =>
            bones[0] = Matrix4x4.CreateTranslation(0, animator.GetFloat(Lift), 0);
    }
}
