namespace Zarvel.Game.Combat;

/// <summary>A pooled tracer: flies to where its shot ended, and goes back to the pool when its time is up.</summary>
public sealed class BulletEffect : Component, IFrameStep
{
    public required Line _trail;
    public float _trailLength = 1;
    public float _speed = 10;
    public float _lifeTime = 0.2f;

    Vector3 _startPosition;
    Vector3 _targetPosition;
    float _firedAt;
    bool _moving;

    /// <summary>The first stretch is flown at once, so that the tracer shows in the frame of its shot.</summary>
    public void Move(Vector3 endPos)
    {
        _startPosition = SceneObject.Position;
        _targetPosition = endPos;
        _firedAt = Time.Now - Time.Delta;
        _moving = true;
        FrameStep();
    }

    public void FrameStep()
    {
        if (!_moving)
            return;

        var age = Time.Now - _firedAt;
        var flown = _speed * age;
        SceneObject.Position = Vector3.MoveTowards(_startPosition, _targetPosition, flown);

        // The tail runs on into the target after the head has stopped there.
        _trail.Points.Clear();
        _trail.Points.Add(Vector3.MoveTowards(_startPosition, _targetPosition, Math.Max(flown - _trailLength, 0)));
        _trail.Points.Add(SceneObject.Position);
        if (age >= _lifeTime)
            Despawn();
    }

    public void Despawn()
    {
        _moving = false;
        _trail.Points.Clear();
        PoolManager.ReleaseObject(SceneObject);
    }
}
