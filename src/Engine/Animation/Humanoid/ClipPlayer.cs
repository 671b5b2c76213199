namespace Zarvel.Engine;

/// <summary>Plays one <see cref="PoseClip"/> at a time over a slice of the body, fading from whatever it showed last.</summary>
public sealed class ClipPlayer(BodySlice slice)
{
    PoseClip? _clip;
    float _seconds;
    int _eventsRaised;
    Blend _fade;
    BodyPose _shown;
    BodyPose _left;
    Blend _leftFade;

    /// <summary>The clip that plays now; none while the last one fades out.</summary>
    public PoseClip? Playing { get; private set; }

    /// <summary>How much of the clip has played, from 0 to 1.</summary>
    public float Share { get; private set; }

    public float Weight => _fade.Weight;

    /// <param name="seconds">Stretches the clip to this length.</param>
    public void Play(PoseClip clip, float? seconds = null)
    {
        _left = _shown;
        _leftFade = default;
        _leftFade.Follow(on: Weight > 0, 0, 0);
        _clip = Playing = clip;
        _seconds = seconds ?? clip.Seconds;
        _eventsRaised = 0;
        Share = 0;
    }

    public void Stop() => Playing = null;

    /// <summary>Advances, raises every event passed on the way on <paramref name="animator"/>, and mixes the clip into the pose.</summary>
    public void Apply(ref BodyPose pose, float seconds, Animator animator)
    {
        if (_clip is not { } clip)
            return;

        if (Playing is not null)
            Advance(clip, seconds, animator);

        // Whole turns are taken off before fading, or the body would spin back the way it came.
        if (Playing is null)
            _shown.Tumble = WithoutWholeTurns(_shown.Tumble);

        var weight = _fade.Follow(Playing is not null, seconds, Playing is null ? clip.FadeOut : clip.FadeIn);
        pose.Mix(_shown, weight, slice);
        if (Playing is null && weight == 0)
            _clip = null;
    }

    void Advance(PoseClip clip, float seconds, Animator animator)
    {
        Share = MathF.Min(1, Share + (seconds / _seconds));
        _shown = clip.At(Share);
        _left.Tumble = WithoutWholeTurns(_left.Tumble);
        _shown.Mix(_left, _leftFade.Follow(on: false, seconds, clip.FadeIn));
        if (Share >= 1 && !clip.Held)
            Playing = null;

        while (_eventsRaised < clip.Events.Length && clip.Events[_eventsRaised].Share <= Share)
            animator.Raise(clip.Events[_eventsRaised++].Method);
    }

    static Vector2 WithoutWholeTurns(Vector2 degrees) => degrees - (360 * Vector2.Round(degrees / 360));
}
