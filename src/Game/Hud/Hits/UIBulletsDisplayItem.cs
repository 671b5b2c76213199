/*
 * Plays one marker from Show until its callback. Show stores the start time and the look, and
 * Follow works out scale and opacity afresh from the age, so no state builds up between frames. At
 * the end Follow calls back and the marker can be shown again.
 */
namespace Zarvel.Game.Hud;

/// <summary>
/// One hit marker: it snaps to size, fades and shrinks. Guns hit many times a second, so it runs on the clock and makes no tweens.
/// </summary>
public sealed class UIBulletsDisplayItem : WorldMarker
{
    const float SnapSeconds = 0.15f;
    const float FadeSeconds = 1.2f;
    const float ShrinkSeconds = 1.2f;
    const float LastScale = 0.2f;

    public required Panel _image;
    public float hitScale = 2;
    public float criticalHitScale = 2;
    Action<SceneObject>? _onDone;
    Vector3 _worldPosition;
    float _startScale;
    float _shownAt;

    public void Show(Colour color, bool critical, Vector3 worldPosition, Action<SceneObject> onDone)
    {
        // A callback that is still set means the marker is running; a second Show is logged and
        // dropped, so the first runs to its end.
        if (_onDone is not null)
        {
            Log.Error("Error, item didn't finish aniamtion. Probably pulled to early.", this);
            return;
        }

        (_onDone, _worldPosition, _shownAt) = (onDone, worldPosition, Time.Now);
        _startScale = critical ? criticalHitScale : hitScale;
        _image.Colour = color;
        Widget.Scale = new Vector2(_startScale);
    }

    protected override void Follow(Camera camera)
    {
        if (_onDone is not { } onDone)
            return;

        var age = Time.Now - _shownAt;
        // Progress from 0 to 1 over a stretch of the age, clamped outside it. A start scale of 2
        // falls to 1 by 0.15 s, holds until 1.35 s and reaches 0.2 at 2.55 s.
        float Phase(Ease ease, float from, float seconds) => ease.At(Maths.Clamp01((age - from) / seconds));
        var shrunk = Phase(Ease.OutSine, SnapSeconds + FadeSeconds, ShrinkSeconds);
        Widget.Scale = new Vector2(Maths.Lerp(Maths.Lerp(_startScale, 1, Phase(Ease.OutSine, 0, SnapSeconds)), LastScale, shrunk));
        _image.Opacity = 1 - Phase(Ease.InSine, SnapSeconds, FadeSeconds);
        _image.Enabled = Widget.StandOver(_worldPosition, camera);
        if (age < SnapSeconds + FadeSeconds + ShrinkSeconds)
            return;

        // Cleared before the call, so the marker already counts as free if the callback leads to a
        // new Show.
        _onDone = null;
        onDone(SceneObject);
    }
}
