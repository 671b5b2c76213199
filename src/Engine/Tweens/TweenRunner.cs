/*
 * Advances at the tween stage whatever the Tween constructor has added, and drops ended and nested
 * tweens only after the pass, so that indices hold while callbacks make or kill tweens.
 */
namespace Zarvel.Engine;

/// <summary>Moves an app's tweens, in the order in which they were made.</summary>
sealed class TweenRunner
{
    readonly List<Tween> _tweens = [];

    public TweenRunner() => App.Current.On(Stage.Tweens, Step);

    public void Add(Tween tween) => _tweens.Add(tween);

    public void AddAgain(Tween tween)
    {
        // A tween replayed from its own end callback is still listed, and a second entry would
        // advance it twice a frame.
        if (!_tweens.Contains(tween))
            Add(tween);
    }

    public void Kill(object target, bool complete)
    {
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            if (Runs(_tweens[i], target))
                _tweens[i].Kill(complete);
        }
    }

    void Step()
    {
        var (scaled, real) = (Time.Delta, Time.RealDelta);
        // The count is taken first, so a tween made by a callback waits for the next frame.
        for (int i = 0, count = _tweens.Count; i < count; i++)
        {
            var tween = _tweens[i];
            try
            {
                if (!tween.IsNested)
                    tween.Advance(scaled, real);
            }
            catch (Exception error)
            {
                Log.Exception(error, tween.Target);
                tween.Kill();
            }
        }
        _tweens.RemoveAll(static tween => tween.IsDone || tween.IsNested);
    }

    static bool Runs(Tween tween, object target) => tween.Target == target && !tween.IsDone && !tween.IsNested;
}
