namespace Zarvel.Game.Player;

/// <summary>
/// A batch of rays or sphere casts that each report several surfaces. The results hold one block of <see cref="MaxHits"/>
/// entries a command, nearest first, with distances from the command's own origin and empty entries after the last hit.
/// </summary>
public sealed class RaycastAllCommand
{
    readonly CastCommand[] _commands;
    readonly Hit[] _results;
    readonly float _minStep;

    /// <summary>Both arrays stay the caller's, who may refill the commands between two runs.</summary>
    public RaycastAllCommand(CastCommand[] commands, Hit[] results, int maxHits, float minStep)
    {
        if (maxHits < 1)
            throw new ArgumentException("maxHits should be greater than zero");
        if (results.Length < maxHits * commands.Length)
            throw new ArgumentException("Results array length does not match maxHits count");
        if (minStep < 0)
            throw new ArgumentException("minStep should be more or equal to zero");
        if (maxHits == 1)
            Log.Warning("Using RaycastAllCommand with maxHits = 1 will cause unnecessary overhead comparing to RaycastCommand, " +
                "please use that instead");

        (_commands, _results, MaxHits, _minStep) = (commands, results, maxHits, minStep);
    }

    public int MaxHits { get; }

    /// <summary>Casts against the world as it is now.</summary>
    public void Schedule()
    {
        Array.Clear(_results);
        for (var i = 0; i < _commands.Length; i++)
            CastThrough(_commands[i], _results.AsSpan(i * MaxHits, MaxHits));
    }

    // Each pass starts just inside the last collider, and a cast does not report what it starts in.
    void CastThrough(in CastCommand command, Span<Hit> hits)
    {
        var direction = command.Direction.Normalized;
        var travelled = 0f;
        foreach (ref var entry in hits)
        {
            var start = command.From + direction * travelled;
            var hit = Physics.Cast(start, direction, command.Length - travelled, command.Mask, command.Radius);
            if (!hit.Found)
                return;
            entry = hit with { Distance = travelled + hit.Distance };
            travelled = entry.Distance + _minStep;
        }
    }
}
