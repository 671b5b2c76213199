/*
 * Recounts the affordable perks at the start and whenever the profile, the user or his fame
 * changes, and shows the number on a badge that is hidden at 0.
 */
namespace Zarvel.Game.Loadout;

/// <summary>A badge that counts the perks which the player's unspent fame would buy.</summary>
public sealed class PerkClaimIndicator : Component
{
    public required Widget _indicatorGameObject;
    public Label? _perksWeCanAffordText;

    [Inject] PerkUnlockManager _perkUnlockManager = null!;
    [Inject] UserDataService _userDataService = null!;
    [Inject] UserRepresentation _userRepresentation = null!;

    public void Refresh()
    {
        // Each perk is held against the whole of the unspent fame: with 100 left and locked perks
        // at 60, 80 and 120 the badge says 2, though 100 does not pay for both.
        var count = _perkUnlockManager.GetPerksWeCanAffordCount(GetAvailableFame());
        _indicatorGameObject.Active = count > 0;
        _perksWeCanAffordText?.Set(count);
    }

    public int GetAvailableFame() => _userDataService.FameLeftOf(_userRepresentation);

    protected override void OnStarted()
    {
        _userDataService.OnChanged += Refresh;
        _userRepresentation.OnUserSet += Refresh;
        _userRepresentation.OnFameUpdated += Refresh;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        _userDataService.OnChanged -= Refresh;
        _userRepresentation.OnUserSet -= Refresh;
        _userRepresentation.OnFameUpdated -= Refresh;
    }
}
