/*
 * On start, closes itself if the tracker holds nothing; otherwise it spawns a card for each kind
 * of reward and empties the tracker, so that the same rewards do not appear twice. Weapon cards
 * that still have room for experience are remembered, and they decide whether the advert button is
 * offered. A watched advert goes back to exactly those cards.
 */
namespace Zarvel.Game.Progression;

/// <summary>Shows, once, the fame, coins and weapon experience that matches have brought. An advert gives the experience again.</summary>
public sealed class MatchRewardsActivity : Component
{
    public const string Path = "UI/Activities/MatchRewardsActivity";

    const float SecondsBetweenCards = 0.25f;

    public required Template<UIFameMatchRewardCard> _fameCardTemplate;
    public required Template<UICoinsMatchRewardCard> _coinsCardTemplate;
    public required Template<UIWeaponExperienceCard> _weaponCardTemplate;
    public required Widget _cardsContainer;
    public required Button _adButton;

    [Inject] Activity _activity = null!;
    [Inject] MatchRewardsTracker _tracker = null!;
    [Inject] Context _instantiator = null!;
    [Inject] RewardedAdManager _rewardedAdManager = null!;
    readonly List<UIWeaponExperienceCard> _eligibleForAd = [];

    protected override void OnStarted()
    {
        if (!_tracker.HasRewards())
        {
            _activity.Finish();
            return;
        }

        // The cards read their amounts from the tracker, so it may be reset only after they are
        // made.
        SpawnCards();
        _tracker.Reset();
        _adButton.Active = _eligibleForAd.Count > 0;
        _adButton.Clicked += ShowRewardedAd;
    }

    void SpawnCards()
    {
        if (_tracker.Fame > 0)
            _fameCardTemplate.Create(_cardsContainer.SceneObject).Initialize(_tracker.Fame);
        if (_tracker.Coins > 0)
            _coinsCardTemplate.Create(_cardsContainer.SceneObject).Initialize(_tracker.Coins);

        // Largest gain first; equal gains keep the tracker's order, since the sort is stable. The
        // place sets the delay, so the bars start filling after 0, 0.25, 0.5 seconds and so on.
        foreach (var (place, (weapon, experience)) in _tracker.WeaponsExperienceDifference.OrderByDescending(entry => entry.Value).Index())
        {
            // This card has injected fields, so it is made through the context and not straight
            // from the template like the two above.
            var card = _instantiator.Create(_weaponCardTemplate, _cardsContainer.SceneObject);
            card.Initialize(weapon, experience, SecondsBetweenCards * place, OnMoveToWeaponDetails);
            // The answer is worked out in Initialize, so it must be asked for afterwards.
            if (card.CanEarnMoreExperience())
                _eligibleForAd.Add(card);
        }
    }

    void ShowRewardedAd() => _rewardedAdManager.ShowAdOrSayNotReady(nameof(MatchRewardsActivity), OnAdWatched);

    void OnAdWatched()
    {
        // Takes the offer away, so that the experience is doubled once and not with every advert.
        _adButton.Active = false;
        _eligibleForAd.ForEach(card => card.AddExtraExperience());

        // The tracker has heard of that experience too, and would show it as the next match's.
        _tracker.Reset();
    }

    void OnMoveToWeaponDetails(WeaponIdentifier weaponIdentifier)
    {
        Post(new ArmoryShowWeaponDetailsEvent(weaponIdentifier));
        _activity.Back();
    }
}
