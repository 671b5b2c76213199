/*
 * Offers a link to open and two buttons that both go back, and reports to analytics when it is
 * displayed and when the link is clicked.
 */
namespace Zarvel.Game.Menus;

/// <summary>Invites the player to the community's chat.</summary>
public sealed class ClosedBetaActivity : Component
{
    /// <summary>Empty while there is no such chat.</summary>
    public required string _link;

    public required Button _okButton, _noThanksButton, _closeButton;

    [Inject] Activity _activity = null!;

    /// <summary>
    /// With no link the button is hidden, so OpenLink is not offered without a target.
    /// </summary>
    protected override void OnCreated() => _okButton.Active = _link.Length > 0;

    protected override void OnStarted()
    {
        Analytics.Event(AnalyticsEvent.DiscordPopupDisplayed);
        _okButton.Clicked += OpenLink;
        _noThanksButton.Clicked += _activity.Back;
        _closeButton.Clicked += _activity.Back;
    }

    void OpenLink()
    {
        Analytics.Event(AnalyticsEvent.DiscordPopupLinkClicked);
        Device.OpenLink(_link);
    }
}
