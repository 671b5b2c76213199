namespace Zarvel.Game.Services;

/// <summary>A reporter on the local player's match. Until his fighter has started, nothing is about him.</summary>
public abstract class LocalPlayerReporter : BusService
{
    protected LocalPlayerTeamController? LocalPlayer { get; private set; }

    /// <summary>Which enemies he sees.</summary>
    protected VisibilityTracker? PlayerViewVisibility { get; private set; }

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitializedEvent(LocalPlayerTeamControllerInitializedEvent e)
    {
        LocalPlayer = e.LocalPlayerTeamController;
        PlayerViewVisibility = LocalPlayer.Get<VisibilityTracker>();
        OnLocalPlayerKnown();
    }

    protected virtual void OnLocalPlayerKnown()
    {
    }

    /// <summary>Whether the first id is the local player's and the second another's.</summary>
    protected bool IsLocalAgainst(uint mappedNetId, uint otherNetId) =>
        mappedNetId != otherNetId && LocalPlayer?.Identity.MappedNetId == mappedNetId;
}
