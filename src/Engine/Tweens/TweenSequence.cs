/*
 * Keeps items sorted by start time and moves them itself, since the runner passes over nested
 * tweens. The base class turns elapsed time into a loop and a share, from which Show plays forward
 * or goes back. Both ways start from _shownAt, and each item's Played flag keeps a callback from
 * running twice on one forward pass.
 */
namespace Zarvel.Engine;

/// <summary>Tweens, pauses and calls on one line of time. Set a tween up completely before handing it in.</summary>
public sealed class TweenSequence(object? target = null) : Tween(0, target)
{
    readonly List<Item> _items = [];
    float _lastAppendedAt;
    float _shownAt;
    int _shownLoop;

    /// <summary>After everything so far.</summary>
    public TweenSequence Append(Tween tween) => Insert(_lastAppendedAt = Seconds, tween);

    /// <summary>Together with the one appended last.</summary>
    public TweenSequence Join(Tween tween) => Insert(_lastAppendedAt, tween);

    public TweenSequence Insert(float at, Tween tween)
    {
        tween.IsNested = true;
        return Add(new Item(at, tween.WholeSeconds, tween, null));
    }

    public TweenSequence Insert(float at, Action callback) => Add(new Item(at, 0, null, callback));

    public TweenSequence Wait(float seconds)
    {
        _lastAppendedAt = Seconds;
        Seconds += seconds;
        return this;
    }

    public TweenSequence Call(Action callback) => Insert(_lastAppendedAt = Seconds, callback);

    private protected override void Show(int loop, float share)
    {
        var turnsRound = LoopType == LoopType.BackAndForth;
        // A frame may step over a loop's end. With 2 seconds, going from 1.9 to 2.1 plays to 2,
        // goes back to 0 and plays to 0.1, so late callbacks still run.
        if (loop > _shownLoop && (!turnsRound || _shownLoop % 2 == 0))
            PlayTo(Seconds);
        if (loop != _shownLoop && !turnsRound)
            GoBackTo(0);
        _shownLoop = loop;

        if (share * Seconds < _shownAt)
            GoBackTo(share * Seconds);
        else
            PlayTo(share * Seconds);
    }

    TweenSequence Add(Item item)
    {
        // Goes behind items with the same start, so equal times keep the order of insertion; with
        // none earlier, -1 + 1 puts it first.
        _items.Insert(_items.FindLastIndex(other => other.At <= item.At) + 1, item);
        Seconds = MathF.Max(Seconds, item.At + item.Length);
        return this;
    }

    void PlayTo(float time)
    {
        _shownAt = time;
        // Kill sets IsDone before it shows the end, so only a change during the pass means that a
        // callback has stepped in.
        var completing = IsDone;
        foreach (var item in _items)
        {
            // A callback may kill the sequence.
            if (item.At > time || IsDone != completing)
                return;
            if (item.Played)
                continue;

            item.Played = time >= item.At + item.Length;
            item.Tween?.ShowAt(item.Played ? float.PositiveInfinity : time - item.At);
            if (item.Played)
                item.Tween?.TellDone();
            Log.Guard(item.Callback, Target);
        }
    }

    void GoBackTo(float time)
    {
        // Backwards, so that where several tweens move one value, the earliest start value is
        // written last.
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            var item = _items[i];
            if (item.At > _shownAt || item.At + item.Length < time)
                continue;

            item.Played = false;
            if (item.At >= time)
                item.Tween?.Rewind();
            else
                item.Tween?.ShowAt(time - item.At);
        }
        _shownAt = time;
    }

    sealed record Item(float At, float Length, Tween? Tween, Action? Callback)
    {
        public bool Played { get; set; }
    }
}
