namespace Zarvel.Game.Combat;

/// <summary>Brings destroyed boxes back on the server, but never inside a fighter.</summary>
public sealed class RegenerationManager : NetworkComponent, IFrameStep
{
    const float SecondsBetweenChecks = 1;

    readonly Dictionary<uint, PlayerCollidersController> _colliders = [];
    readonly List<Destructible> _pendingRequests = [];
    Interval _handleTimer;

    protected override void OnStartServer() => Register(this);

    protected override void OnStopServer() => UnRegister(this);

    [Subscribe]
    public void OnRegenerationRequest(RegenerationRequestEvent e)
    {
        if (!_pendingRequests.Contains(e.Destructible))
            _pendingRequests.Add(e.Destructible);
    }

    [Subscribe]
    public void OnPlayerJoinedGame(PlayerJoinedGameEvent e)
    {
        if (e.PlayerTeamController.Get<PlayerCollidersController>() is { } colliders)
            _colliders.TryAdd(e.PlayerTeamController.NetId, colliders);
    }

    [Subscribe]
    public void OnPlayerLeftGame(PlayerLeftGameEvent e) => _colliders.Remove(e.PlayerTeamController.NetId);

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => _pendingRequests.Clear();

    /// <summary>A box may break between two rounds too, and the new round makes it whole.</summary>
    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => _pendingRequests.Clear();

    public void FrameStep()
    {
        if (!IsServer || !_handleTimer.IsDue(every: SecondsBetweenChecks))
            return;

        for (var i = 0; i < _pendingRequests.Count; i++)
        {
            var box = _pendingRequests[i];
            if (IsOccupied(box))
                continue;

            _pendingRequests.RemoveAt(i--);
            box.Regenerate(forcedRegeneration: false);
        }
    }

    bool IsOccupied(Destructible box)
    {
        var place = box.ReturnSpace;
        foreach (var fighter in _colliders.Values)
        {
            if (fighter.CollidersInteresct(place))
                return true;
        }

        return false;
    }
}
