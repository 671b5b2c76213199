namespace Zarvel.Game.Combat;

/// <summary>A pooled tracer: flies to where its shot ended, and goes back to the pool when its time is up.</summary>
public sealed class BulletEffect : Component, IFrameStep
{
    public float _speed = 10;
    public float _lifeTime = 0.2f;

    Vector3 _targetPosition;
    float _timer;
    bool _moving;

    public void Move(Vector3 endPos)
    {
        _targetPosition = endPos;
        _timer = 0;
        _moving = true;
    }

    public void FrameStep()
    {
        if (!_moving)
            return;

        SceneObject.Position = Vector3.MoveTowards(SceneObject.Position, _targetPosition, _speed * Time.Delta);
        _timer += Time.Delta;
        if (_timer >= _lifeTime)
            Despawn();
    }

    public void Despawn()
    {
        _moving = false;
        PoolManager.ReleaseObject(SceneObject);
    }
}
