namespace Zarvel.Engine;

/// <summary>While enabled, walks its object to a destination over the walkable ground and around other character controllers.</summary>
public sealed class Agent : Component
{
    const int LastPriority = 99;
    const float Acceleration = 40;
    const float Clearance = 0.05f;
    const float NoticeDistance = 4;
    const int MostNoticed = 16;

    /// <summary>Pushed farther than this off its way, it plans a new one.</summary>
    const float LostDistance = 0.5f;
    const float ArrivalDistance = 0.05f;

    // Who gains less than this within the time is held up. Near the end he stays where he is;
    // elsewhere he ignores everybody for a moment, which ends every deadlock.
    const float LeastProgress = 0.1f;
    const float PatienceSeconds = 1;
    const float GiveUpDistance = 1.2f;

    readonly Route _route = new();
    Vector2 _velocity;
    (float Remaining, float Time) _lastProgress;
    float _pushingUntil;

    public float Speed { get; set; } = 3.5f;

    public float Radius { get; init; } = 0.3f;

    /// <summary>Whether the object is turned to where it walks.</summary>
    public bool Turns { get; set; } = true;

    /// <summary>From 0 to 99. Of two walking agents the one with the higher number gives way.</summary>
    public int Priority { get; set => field = Math.Clamp(value, 0, LastPriority); } = 50;

    /// <summary>Setting it plans the way at once; for a place that cannot be reached, to the nearest one that can.</summary>
    public Vector3 Destination
    {
        get;
        set
        {
            field = value;
            _route.Plan(SceneObject.Position, value);
            _lastProgress = (Remaining, Time.Now);
        }
    }

    /// <summary>False again after the arrival.</summary>
    public bool HasPath => _route.Exists;

    /// <summary>The next corner of the way.</summary>
    public Vector3 SteeringPoint => HasPath ? _route.Next : SceneObject.Position;

    /// <summary>The length of the rest of the way.</summary>
    public float Remaining => HasPath ? _route.Remaining(SceneObject.Position) : 0;

    public Vector3 Velocity => _velocity.OnFloor;

    protected override void OnCreated() => App.Current.One<Stepper>();

    protected override void OnDisabled() => Halt();

    void Step()
    {
        if (!HasPath)
            _velocity = Vector2.Zero;
        else if (Time.Delta > 0)
            Walk(SceneObject.Position, Time.Delta);
    }

    void Walk(Vector3 position, float seconds)
    {
        if (_route.Deviation(position) > LostDistance)
            _route.Plan(position, Destination);
        if (!HasPath)
            return;

        _route.PassCorners(position);
        var remaining = _route.Remaining(position);
        if (remaining < ArrivalDistance || GivesUp(remaining))
        {
            Halt();
            return;
        }

        Span<Avoidance.Body> others = stackalloc Avoidance.Body[MostNoticed];
        others = others[..Notice(position.XZ, others)];

        var chosen = new Avoidance(Navigation.Mesh, position.XZ, _velocity, Wanted(position, remaining), others).Choose();
        _velocity = (_velocity + (chosen - _velocity).ClampLength(Acceleration * seconds)).ClampLength(remaining / seconds);
        MoveTo(position, Apart(position.XZ + _velocity * seconds, others));
    }

    Vector2 Wanted(Vector3 position, float remaining)
    {
        var canStopFrom = MathF.Sqrt(Acceleration * remaining);
        return (_route.Next - position).XZ.Normalized * Math.Min(Speed, canStopFrom);
    }

    bool GivesUp(float remaining)
    {
        if (remaining < _lastProgress.Remaining - LeastProgress)
            _lastProgress = (remaining, Time.Now);
        if (Time.Now - _lastProgress.Time < PatienceSeconds)
            return false;

        _lastProgress = (remaining, Time.Now);
        _pushingUntil = Time.Now + PatienceSeconds;
        return remaining < GiveUpDistance;
    }

    /// <summary>Lists whom to avoid: everybody near, but for walking agents that give way themselves.</summary>
    int Notice(Vector2 spot, Span<Avoidance.Body> into)
    {
        if (Time.Now < _pushingUntil)
            return 0;

        var count = 0;
        foreach (var body in Scenes.Live<CharacterController>())
        {
            var place = body.SceneObject.Position.XZ;
            if (count == into.Length || body.SceneObject == SceneObject || Vector2.Distance(place, spot) > NoticeDistance)
                continue;

            var walker = body.Get<Agent>() is { Enabled: true, HasPath: true } agent ? agent : null;
            if (walker is null || (walker.Priority, walker.SceneObject.Id).CompareTo((Priority, SceneObject.Id)) < 0)
                into[count++] = new Avoidance.Body(place, walker?._velocity ?? body.Velocity.XZ, Radius + body.Radius + Clearance);
        }
        return count;
    }

    static Vector2 Apart(Vector2 spot, ReadOnlySpan<Avoidance.Body> others)
    {
        foreach (var other in others)
        {
            var away = spot - other.Position;
            var distance = away.Length();
            if (distance > 0 && distance < other.Clearance)
                spot += away * ((other.Clearance - distance) / (2 * distance));
        }
        return spot;
    }

    /// <summary>The nearest walkable point to a step that leaves the ground lies along its edge, so the agent slides there.</summary>
    void MoveTo(Vector3 position, Vector2 spot)
    {
        if (Navigation.Nearest(spot.AtHeight(_route.Next.Y), float.PositiveInfinity, out var ground))
            SceneObject.Position = ground with { Y = Math.Max(position.Y, ground.Y) };

        if (Turns && _velocity != Vector2.Zero)
            SceneObject.Forward = Velocity;
    }

    void Halt()
    {
        _route.Clear();
        _velocity = Vector2.Zero;
    }

    sealed class Stepper() : StageRunner<Agent>(Stage.Agents, agent => agent.Step());
}
