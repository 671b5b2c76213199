namespace Zarvel.Game.Player;

/// <summary>One ray of a cover search; its direction may have any length.</summary>
public readonly record struct RaycastCommandData(Vector3 From, Vector3 Direction, float MaxDistance);

/// <summary>Casts the rays of one direction and turns their hits on covers into points on active faces.</summary>
public sealed class CoverSearchRaycaster
{
    const int MaxResults = 60;
    const float MinStep = 0.0001f;

    readonly CastCommand[] _commands;
    readonly Hit[] _hits;
    readonly RaycastAllCommand _raycastAll;
    readonly CoverSearchResult[] _results = new CoverSearchResult[MaxResults];
    readonly LayerMask _mask;
    int _commandCount;
    int _resultCount;

    public CoverSearchRaycaster(int commandsCount, int maxHitsPerRaycast, LayerMask mask)
    {
        _commands = new CastCommand[commandsCount];
        _hits = new Hit[commandsCount * maxHitsPerRaycast];
        _raycastAll = new RaycastAllCommand(_commands, _hits, maxHitsPerRaycast, MinStep);
        _mask = mask;
    }

    /// <summary>What the last <see cref="Complete"/> found.</summary>
    public ReadOnlySpan<CoverSearchResult> Results => _results.AsSpan(0, _resultCount);

    public void InsertCommand(RaycastCommandData command) =>
        _commands[_commandCount++] = new CastCommand(command.From, command.Direction, command.MaxDistance, _mask);

    public void ResetCommands()
    {
        Array.Clear(_commands);
        _commandCount = 0;
    }

    public void ResetResults()
    {
        Array.Clear(_hits);
        _resultCount = 0;
    }

    /// <summary>Casts the inserted rays and forgets them; their hits wait for <see cref="Complete"/>.</summary>
    public void ScheduleRaycastJob()
    {
        ResetResults();
        _raycastAll.Schedule();
        ResetCommands();
    }

    /// <summary>Casts the inserted rays and reads them at once. Returns the number of results.</summary>
    public int Raycast(bool nearestOnly = false)
    {
        ScheduleRaycastJob();
        return Complete(nearestOnly).Length;
    }

    /// <summary>The same for one ray, in place of those that were inserted.</summary>
    public int Raycast(RaycastCommandData command, bool nearestOnly = false)
    {
        ResetCommands();
        InsertCommand(command);
        return Raycast(nearestOnly);
    }

    /// <summary>The cover points ray by ray, each ray's nearest first. They are good until the next call.</summary>
    public ReadOnlySpan<CoverSearchResult> Complete(bool nearestOnly = false)
    {
        _resultCount = 0;
        for (var i = 0; i < _hits.Length && _resultCount < MaxResults; i += nearestOnly ? _raycastAll.MaxHits : 1)
        {
            ref var hit = ref _hits[i];
            if (hit.Collider?.Get<ICover>() is { } cover && cover.FindCoverByHit(hit.Point, hit.Normal, out var point) && point.Face.Active)
                _results[_resultCount++] = new CoverSearchResult(point, point.Position, cover.GetHighlighter());
        }

        return Results;
    }
}
