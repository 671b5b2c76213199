namespace Zarvel.Content;

/// <summary>A promotion on the pitch: the new totem springs up, its name pops, and the table just left gives its trophy.</summary>
sealed class TotemGrowth : Component
{
    const float GrowsAt = 1.5f, NamedAt = 2.3f, RewardedAt = 3;
    const float PopSeconds = 0.5f;
    const float Shake = 6;

    public required LeagueTotem _grown;
    public required LeagueTotem _left;
    public required SceneObject _name;
    public required SceneObject _reward;
    public required Widget _caption;
    public required VirtualCamera _camera;
    public required Emitter _sound;

    protected override void OnEnabled()
    {
        _caption.Alpha = 0;
        Run(Play());
    }

    /// <summary>However the film ends, nothing stays half grown.</summary>
    protected override void OnDisabled() => Tween.Kill(this, complete: true);

    IEnumerator<Wait> Play()
    {
        Pop(_name, this).After(NamedAt);
        Pop(_reward, this).After(RewardedAt);
        Tween.Progress(share => _caption.Alpha = share, PopSeconds, this).After(NamedAt);
        yield return Wait.Seconds(GrowsAt);

        _grown.SceneObject.Active = true;
        Pop(_grown.SceneObject, this);
        Tween.Progress(share => _camera.Shake = Shake * (1 - share), PopSeconds, this);
        _sound.Play();
        yield return Wait.Seconds(RewardedAt - GrowsAt);

        _left.SetTrophyMainView(unlocked: true);
        Pop(_left._trophiesUnlocked, this);
    }

    public static Tween Pop(SceneObject thing, Component owner)
    {
        Grow(0);
        return Tween.Progress(Grow, PopSeconds, owner).With(Ease.OutBack);

        // Nothing can be drawn at a scale of exactly none.
        void Grow(float share) => thing.LocalScale = new(MathF.Max(share, 0.001f));
    }
}
