namespace Zarvel.Game.Menus;

/// <summary>Plays a clip on the player above it while it is shown, and keeps a timeline at the clip's time.</summary>
public sealed class TutorialVideoAnimationSynchronizer : Component, IFrameStep
{
    public required VideoClip _videoClip;
    public Timeline? _playableDirector;

    VideoPlayer? _videoPlayer;

    Graphic? Image => field ??= Get<Graphic>();

    protected override void OnEnabled()
    {
        _videoPlayer = Get<VideoPlayer>(In.Parents);
        if (_videoPlayer is null)
        {
            Log.Error("VideoPlayer not found in parent");
            return;
        }

        _playableDirector?.Hold(at: 0);
        Image?.Opacity = 0;
        _videoPlayer.FrameReady += OnFrameReady;
        _videoPlayer.Play(_videoClip);
    }

    protected override void OnDisabled()
    {
        if (_videoPlayer is null)
            return;

        if (ReferenceEquals(_videoPlayer.Clip, _videoClip))
            _videoPlayer.Stop();
        _videoPlayer.FrameReady -= OnFrameReady;
    }

    public void FrameStep()
    {
        if (_videoPlayer is { Clip: not null } player)
            _playableDirector?.Hold(player.Seconds);
    }

    // Frame 0 may still show the clip before.
    void OnFrameReady(int frame)
    {
        if (frame > 0)
            Image?.Colour = Colour.White;
    }
}

/// <summary>A film without pictures of its own: a length, for a timeline to fill.</summary>
public sealed record VideoClip(float Seconds);

/// <summary>The clock of a <see cref="VideoClip"/>. It goes round in real time, also while the game is paused.</summary>
public sealed class VideoPlayer : Component, IFrameStep
{
    int _frame;

    /// <summary>With the number of frames shown before.</summary>
    public event Action<int>? FrameReady;

    /// <summary>None while nothing plays.</summary>
    public VideoClip? Clip { get; private set; }

    public float Seconds { get; private set; }

    public void Play(VideoClip clip) => (Clip, Seconds, _frame) = (clip, 0, 0);

    public void Stop() => Clip = null;

    public void FrameStep()
    {
        if (Clip is null)
            return;

        Seconds = (Seconds + Time.RealDelta) % Clip.Seconds;
        FrameReady?.Invoke(_frame++);
    }
}
