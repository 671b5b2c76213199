/*
 * Turns game phase, tutorial and shop events into tweens of Time.Scale. The three sources share
 * one tween and one remembered target, so the latest request wins. TimeManager takes precedence: a
 * pause stops the tween, and its end applies the remembered target at once.
 */
namespace Zarvel.Game.Core;

/// <summary>Slow motion in a match: for the round summary, the sensitivity tutorial and the shop of a first game.</summary>
public sealed class TimeScaleController : BusService
{
    const float SummaryScale = 0.25f;
    const float NearlyStill = 0.01f;
    const float SummarySeconds = 0.25f;
    const float QuickSeconds = 0.1f;
    const float ShopSeconds = 1;

    [Inject] readonly GameLaunchSettings? _gameLaunchSettings = null;

    Tween? _tween;
    /// <summary>
    /// Remembers whether the last phase was the summary, so that only leaving it brings the speed
    /// back to 1; other phase changes leave a tutorial's slow motion alone.
    /// </summary>
    bool _inRoundSummary;
    bool _shopOpen;
    float _lastTimeScaleValue = 1;

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        var summary = e.GamePhase == GamePhase.RoundSummary;
        if (summary || _inRoundSummary)
            TweenTimeScale(summary ? SummaryScale : 1, SummarySeconds);
        _inRoundSummary = summary;
    }

    [Subscribe]
    public void OnSensitivityTutorialStart(SensitivityTutorialStartEvent e) => TweenTimeScale(NearlyStill, QuickSeconds);

    [Subscribe]
    public void OnSensitivityTutorialEnd(SensitivityTutorialEndEvent e) => TweenTimeScale(1, QuickSeconds);

    [Subscribe]
    public void OnCanvasStateChanged(CanvasStateChangedEvent e)
    {
        // Missing settings or missing match metadata fail this pattern too, so the shop slows time
        // only in a fake game.
        if (_gameLaunchSettings is not { MatchMetadata.FakeGame: true })
            return;

        var shop = e.State == CanvasManager.CanvasState.Shop;
        if (shop)
            TweenTimeScale(NearlyStill, ShopSeconds);
        else if (_shopOpen)
            TweenTimeScale(1, QuickSeconds);
        _shopOpen = shop;
    }

    public override void Initialize()
    {
        base.Initialize();
        TimeManager.OnPauseChange += OnPauseChange;
    }

    public override void Dispose()
    {
        base.Dispose();
        KillTween();
        // During a pause the scale must stay 0; TimeManager sets it to 1 itself when the last
        // request goes.
        if (!TimeManager.IsPaused)
            Time.Scale = 1;
        TimeManager.OnPauseChange -= OnPauseChange;
    }

    /// <summary>During a pause the target is only remembered, so that a paused match stays still.</summary>
    public void TweenTimeScale(float targetTimeScale, float tweenDuration)
    {
        KillTween();
        _lastTimeScaleValue = targetTimeScale;
        if (TimeManager.IsPaused)
            return;

        // Runs in real time, because a tween on game time would be slowed by the very scale it
        // lowers.
        _tween = Tween.To(() => Time.Scale, scale => Time.Scale = scale, targetTimeScale, tweenDuration).With(Ease.Linear).InRealTime();
    }

    public void KillTween() => _tween?.Kill();

    void OnPauseChange(bool paused)
    {
        // A tween cut off here is not resumed: if a pause comes halfway from 1 to 0.25, the game
        // goes on at 0.25 directly.
        if (paused)
            KillTween();
        else
            Time.Scale = _lastTimeScaleValue;
    }
}
