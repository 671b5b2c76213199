namespace Zarvel.Game.Combat;

/// <summary>The pooled cloud of a smoke grenade: a ball that blocks sight, and swells and thins over its life.</summary>
public sealed class SmokeGrenadeSmoke : Component, IFrameStep
{
    public required SceneObject _smokeSphere;
    public required Curve _sizeOverLifetime;
    public float _duration = 20;
    public float _size = 10;
    public Emitter? _effectSoundEmitter;

    float _time;

    protected override void OnEnabled()
    {
        _time = 0;
        _effectSoundEmitter?.Play();
    }

    protected override void OnDisabled() => _effectSoundEmitter?.Stop();

    public void FrameStep()
    {
        _smokeSphere.LocalScale = new Vector3(_sizeOverLifetime.Evaluate(_time / _duration) * _size);
        _time = Math.Min(_time + Time.Delta, _duration);
    }
}
