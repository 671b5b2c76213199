namespace Zarvel.Game.Player;

/// <summary>How far a finger has travelled lately.</summary>
sealed class FingerTrail
{
    readonly Queue<(float Time, float Distance)> _moves = new(16);

    public float Length
    {
        get
        {
            var length = 0f;
            foreach (var move in _moves)
                length += move.Distance;
            return length;
        }
    }

    public void Add(float distance, float secondsKept)
    {
        _moves.Enqueue((Time.Now, distance));
        while (_moves.TryPeek(out var oldest) && Time.Now - oldest.Time > secondsKept)
            _moves.Dequeue();
    }

    public void Clear() => _moves.Clear();
}
