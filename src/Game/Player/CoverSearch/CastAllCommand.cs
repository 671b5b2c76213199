namespace Zarvel.Game.Player;

/// <summary>
/// A batch of casts that each report several surfaces. The results hold one block of <see cref="MaxHits"/> entries a command,
/// nearest first, with distances from the command's own origin and empty entries after the last hit.
/// </summary>
public abstract class CastAllCommand : IDisposable
{
    readonly CastCommand[] _commands;
    readonly Hit[] _results;

    /// <summary>Both arrays stay the caller's, who may refill the commands between two runs.</summary>
    protected CastAllCommand(CastCommand[] commands, Hit[] results, int maxHits, string singleKind)
    {
        if (maxHits < 1)
            throw new ArgumentException("maxHits should be greater than zero");
        if (results.Length < maxHits * commands.Length)
            throw new ArgumentException("Results array length does not match maxHits count");
        if (maxHits == 1)
        {
            Log.Warning($"Using {GetType().Name} with maxHits = 1 will cause unnecessary overhead comparing to {singleKind}, " +
                "please use that instead");
        }

        (_commands, _results, MaxHits) = (commands, results, maxHits);
    }

    /// <summary>0 once it is disposed.</summary>
    public int MaxHits { get; private set; }

    /// <summary>Casts against the world as it is now.</summary>
    public void Schedule()
    {
        Array.Clear(_results);
        for (var i = 0; i < _commands.Length; i++)
            CastThrough(_commands[i], _results.AsSpan(i * MaxHits, MaxHits));
    }

    public void Dispose()
    {
        MaxHits = 0;
        GC.SuppressFinalize(this);
    }

    /// <summary>Where the next pass starts. A cast does not report the collider that it starts in.</summary>
    protected abstract Vector3 OriginAfter(Vector3 hitPoint, Vector3 direction);

    void CastThrough(in CastCommand command, Span<Hit> hits)
    {
        var (origin, direction, left) = (command.From, command.Direction.Normalized, command.Length);
        foreach (ref var entry in hits)
        {
            var hit = Physics.Cast(origin, direction, left, command.Mask, command.Radius);
            if (!hit.Found || hit.Point.Same(Vector3.Zero))
                return;

            entry = hit with { Distance = Vector3.Distance(command.From, hit.Point) - command.Radius };
            var next = OriginAfter(hit.Point, direction);
            (origin, left) = (next, left - Vector3.Distance(origin, next));
        }
    }
}
