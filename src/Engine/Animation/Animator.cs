namespace Zarvel.Engine;

/// <summary>Poses a skeleton from parameters in every frame, seen or not, and carries along the objects that hang on its bones.</summary>
public sealed class Animator : Component, ISkin
{
    public const int MaxParameters = 64;

    readonly Matrix4x4[] _bones;
    readonly List<Follower> _followers = [];
    Matrix4x4[]? _skin;
    ParameterValues _values = new([]);
    AnimatorLayer[] _layers = [];
    ClipEventReceivers? _receivers;
    object? _memory;

    public Animator(Skeleton? skeleton = null)
    {
        Skeleton = skeleton ?? Skeleton.None;
        _bones = Array.ConvertAll(Skeleton.Rest.ToArray(), Matrix4x4.CreateTranslation);
    }

    public Skeleton Skeleton { get; }

    /// <summary>Parameters that the new controller has too keep their values; so do layers and memory if it is of the same class.</summary>
    public AnimatorController? Controller
    {
        get;
        set
        {
            var alike = field?.GetType() == value?.GetType();
            if (field?.Parameters != value?.Parameters)
                _values = new ParameterValues(value?.Parameters ?? [], _values);

            var sameStates = field?.States == value?.States;
            field = value;
            if (!alike || !sameStates)
                Restart();
        }
    }

    public IReadOnlyList<AnimatorParameter> Parameters => Controller?.Parameters ?? [];

    public IReadOnlyList<AnimatorLayer> Layers => _layers;

    public float Speed { get; set; } = 1;

    /// <summary>In the frame of this object.</summary>
    public ReadOnlySpan<Matrix4x4> Bones => _bones;

    /// <summary>For meshes that are modelled in the skeleton's rest pose.</summary>
    public ReadOnlySpan<Matrix4x4> Skin
    {
        get
        {
            _skin ??= new Matrix4x4[_bones.Length];
            for (var bone = 0; bone < _bones.Length; bone++)
                _skin[bone] = _bones[bone] with { Translation = Vector3.Transform(-Skeleton.Rest[bone], _bones[bone]) };
            return _skin;
        }
    }

    /// <summary>The number for a parameter's or state's name: equal on all peers, and never 0.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = unchecked((hash ^ letter) * 16777619);
        return hash == 0 ? 1 : unchecked((int)hash);
    }

    public float GetFloat(int hash) => (float)_values[hash].Value;

    /// <summary>A value that is not finite is ignored: it would spoil every bone from then on.</summary>
    public void SetFloat(int hash, float value)
    {
        if (float.IsFinite(value))
            _values[hash].Value = value;
    }

    /// <summary>
    /// Moves a parameter towards a target that it all but reaches in a few <paramref name="dampSeconds"/>; returns its new value.
    /// </summary>
    public float SetFloat(int hash, float target, float dampSeconds, float step)
    {
        ref var slot = ref _values[hash].Value;
        var value = MathF.Abs(target - (float)slot) < 1e-4f ? target : float.Lerp((float)slot, target, step / (dampSeconds + step));
        if (float.IsFinite(value))
            slot = value;
        return (float)slot;
    }

    public int GetInteger(int hash) => (int)_values[hash].Value;

    public void SetInteger(int hash, int value) => _values[hash].Value = value;

    public bool GetBool(int hash) => _values[hash].Value != 0;

    public void SetBool(int hash, bool value) => _values[hash].Value = value ? 1 : 0;

    public void SetTrigger(int hash) => SetBool(hash, true);

    public void ResetTrigger(int hash) => SetBool(hash, false);

    /// <summary>For controllers: whether a trigger was set. It is not any more.</summary>
    public bool TakeTrigger(int hash)
    {
        ref var slot = ref _values[hash].Value;
        var set = slot != 0;
        slot = 0;
        return set;
    }

    /// <summary>Jumps to a state. One that this layer does not have is ignored, since hashes also come from peers.</summary>
    public void Play(int state, int layer = 0, float phase = 0)
    {
        if (FindState(state) is { } found && found.Layer == layer && float.IsFinite(phase))
            _layers[layer].Play(found, phase);
    }

    public void Play(string state, int layer = 0, float phase = 0) => Play(Hash(state), layer, phase);

    public void CrossFade(int state, float seconds)
    {
        if (FindState(state) is { } found)
            _layers[found.Layer].CrossFade(found, seconds);
    }

    public void CrossFade(string state, float seconds) => CrossFade(Hash(state), seconds);

    /// <summary>Gives the parameters that both animators have the other one's values.</summary>
    public void TakeValuesOf(Animator other) => _values = new ParameterValues(Parameters, other._values);

    /// <summary>Parameters, states and memory as at the start. The pose follows with the next <see cref="Advance"/>.</summary>
    public void Rebind()
    {
        _values = new ParameterValues(Parameters);
        Restart();
    }

    /// <summary>Poses now, so many seconds further on. Every frame does this by itself.</summary>
    public void Advance(float seconds)
    {
        if (Controller is not { } controller)
            return;

        foreach (var layer in _layers)
            layer.Advance(seconds);
        controller.Pose(this, _memory ??= controller.NewMemory(this), seconds, _bones);
        MoveFollowers();
    }

    /// <summary>For what poses the skeleton while the animator is disabled.</summary>
    public void SetBones(ReadOnlySpan<Matrix4x4> bones)
    {
        bones.CopyTo(_bones);
        MoveFollowers();
    }

    /// <summary>The child that follows a bone.</summary>
    public SceneObject Bone(string name) =>
        _followers.Find(follower => follower.Carried.Name == name).Carried ?? Attach(new SceneObject(name), name);

    /// <summary>Makes an object a child that follows a point in a bone's frame.</summary>
    public SceneObject Attach(SceneObject carried, string bone, Vector3 offset = default)
    {
        var index = Skeleton.IndexOf(bone);
        if (index < 0)
            throw new ArgumentException($"The skeleton of '{SceneObject.Name}' has no bone '{bone}'.", nameof(bone));

        _followers.Add(new Follower(SceneObject.Add(carried), index, offset));
        MoveFollowers();
        return carried;
    }

    /// <summary>For controllers: calls the method of that name on the components beside this one.</summary>
    public void Raise(string method) => (_receivers ??= new ClipEventReceivers(SceneObject)).Call(method);

    protected override void OnCreated()
    {
        App.Current.One<Posing>();
        Advance(0);
    }

    void Restart()
    {
        _memory = null;
        var layers = Controller?.States.GroupBy(state => state.Layer).OrderBy(states => states.Key);
        _layers = [.. layers?.Select(states => new AnimatorLayer(states.First())) ?? []];
    }

    AnimatorState? FindState(int hash)
    {
        var states = Controller?.States ?? [];
        for (var i = 0; i < states.Count; i++)
        {
            if (states[i].Hash == hash)
                return states[i];
        }

        return null;
    }

    void MoveFollowers()
    {
        foreach (var (carried, index, offset) in _followers)
            carried.SetLocalPose(Vector3.Transform(offset, _bones[index]), Quaternion.CreateFromRotationMatrix(_bones[index]));
    }

    readonly record struct Follower(SceneObject Carried, int Bone, Vector3 Offset);
}
