namespace Zarvel.Engine;

/// <summary>Plays an effect on its object, anew whenever it is enabled. The effect moves, turns and ends with the object.</summary>
public sealed class EffectPlayer(string effectName) : Component
{
    Effect? _effect;
    float _began;

    /// <summary>None without a window, and once it is over.</summary>
    public PlayingEffect? Playing => _effect is not null && Time.Now <= _began + _effect.Seconds
        ? new(_effect, SceneObject.Position, SceneObject.Rotation, SceneObject.Scale.Y, _began, SceneObject.Id + (int)(_began * 100))
        : null;

    /// <summary>Starts it from its beginning.</summary>
    public void Play() => (_effect, _began) = (Effects.Find(effectName), Time.Now);

    protected override void OnEnabled() => Play();
}
