/*
 * Checks each damage event for a hit by the local player on another member of his team, then shows
 * the notice while FrameStep counts it down. The component's Enabled flag always follows the
 * notice.
 */
namespace Zarvel.Game.Hud;

/// <summary>Tells the player for a moment that he has hit a team-mate.</summary>
public sealed class UIFriendlyFireInfo : BusComponent, IFrameStep
{
    const float ShownSeconds = 2;

    public required Widget _friendlyFireInfo;

    [Inject] TeamManager _teamManager = null!;

    float _timer;

    [Subscribe]
    public void OnDamageDealt(DemageDealtEvent e)
    {
        // Hurting himself is left out, since he would count as his own team-mate.
        if (e.From == e.TO || LocalSide.Player is not { } player || e.From != player.Identity.MappedNetId)
            return;
        if (_teamManager.GetPlayer(e.TO)?.TeamId == player.TeamId)
            OnFriendlyFire();
    }

    public void FrameStep()
    {
        _timer -= Time.Delta;
        if (_timer <= 0)
            Show(false);
    }

    public void OnFriendlyFire()
    {
        // Another hit restarts the two seconds and does not add to them.
        _timer = ShownSeconds;
        Show(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Show(false);
    }

    void Show(bool shown) => Enabled = _friendlyFireInfo.Active = shown;
}
