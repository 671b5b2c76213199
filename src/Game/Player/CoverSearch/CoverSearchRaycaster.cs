namespace Zarvel.Game.Player;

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

    public CoverSearchRaycaster(int commandsCount, int maxHitsPerRaycast, LayerMask mask)
    {
        _commands = new CastCommand[commandsCount];
        _hits = new Hit[commandsCount * maxHitsPerRaycast];
        _raycastAll = new RaycastAllCommand(_commands, _hits, maxHitsPerRaycast, MinStep);
        _mask = mask;
    }

    public void InsertCommand(Vector3 from, Vector3 direction, float maxDistance) =>
        _commands[_commandCount++] = new CastCommand(from, direction, maxDistance, _mask);

    /// <summary>Casts the inserted rays and forgets them; their hits wait for <see cref="Complete"/>.</summary>
    public void ScheduleRaycastJob()
    {
        _raycastAll.Schedule();
        Array.Clear(_commands);
        _commandCount = 0;
    }

    /// <summary>The cover points ray by ray, each ray's nearest first. They are good until the next call.</summary>
    public ReadOnlySpan<CoverSearchResult> Complete(bool nearestOnly = false)
    {
        var count = 0;
        for (var i = 0; i < _hits.Length && count < MaxResults; i += nearestOnly ? _raycastAll.MaxHits : 1)
        {
            ref var hit = ref _hits[i];
            if (hit.Collider?.Get<ICover>() is { } cover && cover.FindCoverByHit(hit.Point, hit.Normal, out var point) && point.Face.Active)
                _results[count++] = new CoverSearchResult(point, point.Position, cover.GetHighlighter());
        }

        return _results.AsSpan(0, count);
    }
}
