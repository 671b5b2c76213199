/*
 * Shows a ticket count, plays an advert on request, and pays through the reward provider when the
 * advert reports its reward. The count on the label is for display only: the caller sets it with
 * SetTicketsToClaim, and the payment does not depend on it.
 */
namespace Zarvel.Game.Menus;

/// <summary>Offers more tournament tickets for watching an advert.</summary>
public sealed class TicketRewardActivity : Component
{
    public const string Path = "UI/Activities/TicketRewardActivity";

    const float SecondsToLook = 1;

    public required Label _tickets;
    public required Button _button, _closeButton;

    [Inject] Activity _activity = null!;
    [Inject] RewardedAdManager _rewardAdManager = null!;
    [Inject] IRewardProvider _rewardGiver = null!;
    [Inject] TicketSettings _ticketSettings = null!;

    int _ticketsToClaim;

    protected override void OnStarted()
    {
        _button.Clicked += WatchAd;
        _closeButton.Clicked += _activity.Back;
    }

    public void SetTicketsToClaim(int tickets)
    {
        _ticketsToClaim = tickets;
        _tickets.Set($"{tickets} X");
    }

    void WatchAd()
    {
        // Hidden before the advert starts, so a second click cannot ask for another one.
        _button.Active = false;
        _rewardAdManager.ShowAd(nameof(TicketRewardActivity), OnReward);
    }

    void OnReward()
    {
        // Paid before the check below, because the player has earned the tickets even if this
        // dialogue was closed meanwhile; only the animation needs it alive.
        _rewardGiver.ClaimAdditionTickets();
        if (IsLive)
            Run(CountUpAndClose());
    }

    IEnumerator<Wait> CountUpAndClose()
    {
        // The old count stays for a second, then the new one for another: with 3 shown and 2 for
        // an advert, "3 X" becomes "5 X" before the dialogue closes.
        yield return Wait.Seconds(SecondsToLook);
        SetTicketsToClaim(_ticketsToClaim + _ticketSettings.AdditionTicketsForAd);
        yield return Wait.Seconds(SecondsToLook);
        _activity.Back();
    }
}
