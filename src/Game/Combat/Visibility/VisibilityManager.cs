namespace Zarvel.Game.Combat;

/// <summary>The server's knowledge of who sees whom, and of the marks that scans and the ball leave on fighters.</summary>
public sealed partial class VisibilityManager : NetworkBusComponent, IFrameStep
{
    [Inject] PlayerVisibilityComponentSO _settings = null!;

    readonly List<VisibilityData> _data = [];

    [Subscribe]
    public void OnServerSetVisibility(ServerSetVisibilityEvent e)
    {
        if (NotServer())
            return;
        EntryOf(e.VisibilityComponent).SetSeenBy(e.SeenBy, e.Visible);
    }

    [Subscribe]
    public void OnServerSetVisibilityTime(ServerSetVisibilityTimeEvent e)
    {
        if (NotServer())
            return;
        var entry = EntryOf(e.VisibilityComponent);
        entry.MarkSeen(e.Seconds);
        entry.MarkScanned(e.Seconds);
    }

    public void FrameStep()
    {
        if (!IsServer)
            return;

        _data.RemoveAll(static entry => !entry.VisibilityComponent.Exists());
        foreach (var entry in _data)
        {
            entry.ForgetGoneSeers();
            if (entry is { Seen: true, HasBall: true })
                entry.MarkSeen(_settings.MaxVisibilityTime);

            // A mark tells where he was found, not where he comes back to life.
            entry.CountDown(entry.Lives ? Time.Delta : float.PositiveInfinity);
        }
    }

    VisibilityData EntryOf(PlayerVisibilityComponent fighter)
    {
        foreach (var entry in _data)
        {
            if (entry.VisibilityComponent == fighter)
                return entry;
        }

        _data.Add(new VisibilityData(fighter));
        return _data[^1];
    }
}
