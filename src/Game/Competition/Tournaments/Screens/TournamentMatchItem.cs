/*
 * Draws one slot in the form that its day column chooses. The four setters for results, adverts
 * and empty slots differ only in what they pass to Show, while the play button, the number's
 * visibility and the advert background are set apart from it.
 */
namespace Zarvel.Game.Competition;

/// <summary>One match of a tournament day: what it brought, or a way to play it.</summary>
public sealed class TournamentMatchItem : Component
{
    public required Label _numberText;
    public required Label _fameText;
    public required Widget _trophyIcon;
    public required Button _watchAdToPlayButton;
    public required Button _playNowButton;
    public required Widget _activeAdButtonBckground;

    public event Action<TournamentMatchItem>? OnRewardedAdPlayClick;

    protected override void OnStarted() => _watchAdToPlayButton.Clicked += () => OnRewardedAdPlayClick?.Invoke(this);

    /// <summary>
    /// Adds to earlier listeners instead of replacing them, so call it once for each slot.
    /// </summary>
    public void AddPlayListener(Action callback) => _playNowButton.Clicked += callback;

    public void Set(TournamentMatch match, int itemNumber) => Show(match, itemNumber, offersAd: false);

    public void SetWatchAdToPlayAgain(TournamentMatch match, int itemNumber) => Show(match, itemNumber, offersAd: true);

    public void SetWatchAdToPlay(int itemNumber) => Show(null, itemNumber, offersAd: true);

    public void SetEmpty(int itemNumber) => Show(null, itemNumber, offersAd: false);

    /// <summary>
    /// The button takes the place of the fame text, so exactly one of the two is active.
    /// </summary>
    public void SetPlayNow(bool status, bool activeStatus)
    {
        (_playNowButton.Active, _fameText.Active) = (status, !status);
        // Changes only the opacity: with status true and activeStatus false the button is active
        // but transparent.
        _playNowButton.Opacity = activeStatus ? 1 : 0;
    }

    public void SetNumber(bool active) => _numberText.Active = active;

    public void SetAdButtonState(bool active) => _activeAdButtonBckground.Active = active;

    void Show(TournamentMatch? match, int itemNumber, bool offersAd)
    {
        _numberText.Set(itemNumber);
        _trophyIcon.Active = match is not null;
        // No match gives a dash, while a match that brought nothing still shows its fame and the
        // trophy.
        _fameText.Text = match is null ? "-" : StringFormat.FormatWithCommas(match.Fame);
        _watchAdToPlayButton.Active = offersAd;
    }
}
