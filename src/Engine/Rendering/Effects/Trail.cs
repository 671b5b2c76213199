namespace Zarvel.Engine;

/// <summary>A line along the way that its object has just come, fading towards its old end.</summary>
public sealed class Trail : Line, ILateStep
{
    readonly List<float> _times = [];

    /// <summary>How long a point stays.</summary>
    public float Seconds { get; set; } = 0.1f;

    /// <summary>Forgets the way so far and starts where the object is now.</summary>
    public void Clear()
    {
        Points.Clear();
        _times.Clear();
        AddPoint();
    }

    public void LateStep()
    {
        if (Time.Delta <= 0)
            return;

        AddPoint();
        while (_times.Count > 2 && _times[0] < Time.Now - Seconds)
        {
            Points.RemoveAt(0);
            _times.RemoveAt(0);
        }
    }

    protected override void OnEnabled() => Clear();

    void AddPoint()
    {
        Points.Add(SceneObject.Position);
        _times.Add(Time.Now);
    }
}
