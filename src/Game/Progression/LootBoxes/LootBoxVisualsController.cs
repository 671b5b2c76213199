/*
 * Shows one of three box models for the oldest entry in the manager's list, with a delayed count
 * badge when more are waiting. Every added or consumed box leads to Refresh, which rebuilds the
 * view from the list. A tap hides the view and opens the box's screen; the view returns with the
 * next refresh.
 */
namespace Zarvel.Game.Progression;

/// <summary>The oldest unopened box in the menu's room. A tap on it, or on its button, opens it.</summary>
public sealed class LootBoxVisualsController : Component
{
    const float SecondsBeforeBadge = 0.5f;

    public required SceneObject _bronzeBox, _silverBox, _goldBox;
    public required Collider _clickCollider;
    public required ColliderTapDetect _colliderTapDetect;
    public required Button _button;
    public required Widget _countContainer;
    public required Label _countText;

    [Inject] LootBoxManager _lootBoxManager = null!;
    [Inject] ActivityManager _activityManager = null!;
    Routine? _badgeRoutine;
    LootBoxActivity? _opened;

    protected override void OnCreated()
    {
        _lootBoxManager.OnLootBoxConsumed += OnLootBoxConsumed;
        _lootBoxManager.OnLootBoxAdded += OnLootBoxAdded;
        _colliderTapDetect.OnTap += OnColliderTap;
        _button.Clicked += OnColliderTap;
    }

    /// <summary>
    /// Boxes may already be waiting from before the events were subscribed, so the first view is
    /// read from the list.
    /// </summary>
    protected override void OnStarted() => Refresh();

    protected override void OnDestroyed()
    {
        _lootBoxManager.OnLootBoxConsumed -= OnLootBoxConsumed;
        _lootBoxManager.OnLootBoxAdded -= OnLootBoxAdded;
        _colliderTapDetect.OnTap -= OnColliderTap;
        _button.Clicked -= OnColliderTap;
    }

    /// <summary>
    /// The event comes after the box has left the list, so this already shows the next oldest or
    /// hides everything.
    /// </summary>
    void OnLootBoxConsumed(LootBox lootBox, bool rewardedAdWatched) => Refresh();

    void OnLootBoxAdded(LootBox lootBox) => Refresh();

    void OnColliderTap()
    {
        // A box is in the list until its screen is gone; opened again in the meantime it would be paid twice.
        if (_lootBoxManager.LootBoxes is not [var oldest, ..] || _opened.Exists())
            return;

        // Only the view is cleared here; the box itself stays in the list until it is consumed.
        DisableLootBoxVisuals();
        _opened = _activityManager.Create<LootBoxActivity>(LootBoxActivity.Path);
        _opened.Initialize(oldest);
    }

    void Refresh()
    {
        if (_lootBoxManager.LootBoxes is not [var oldest, ..] boxes)
        {
            DisableLootBoxVisuals();
            return;
        }

        EnableLootBoxVisualsForLootBox(oldest);
        _countText.Set(boxes.Count);
        SetEnableLootBoxesCountContainer(boxes.Count > 1);
    }

    /// <summary>
    /// Any rarity other than bronze and silver, including one added later, shows the gold box.
    /// </summary>
    void EnableLootBoxVisualsForLootBox(LootBox lootBox) => ShowOnly(lootBox.Rarity switch
    {
        LootBoxRarity.Bronze => _bronzeBox,
        LootBoxRarity.Silver => _silverBox,
        _ => _goldBox,
    });

    void DisableLootBoxVisuals()
    {
        ShowOnly(null);
        SetEnableLootBoxesCountContainer(false);
    }

    void ShowOnly(SceneObject? shown)
    {
        // With null no box matches, so all three are switched off, and the collider and button
        // below stop taking taps.
        foreach (var box in (ReadOnlySpan<SceneObject>)[_bronzeBox, _silverBox, _goldBox])
            box.Active = box == shown;
        _clickCollider.Enabled = _button.Interactable = shown is not null;
    }

    void SetEnableLootBoxesCountContainer(bool active)
    {
        // A badge still waiting must be stopped first. If two boxes become one after 0.3 seconds,
        // the old routine would otherwise show the badge at 0.5 seconds for a single box.
        _badgeRoutine?.Stop();
        if (!active)
            _countContainer.Active = false;
        else if (IsLive)
            _badgeRoutine = this.RunAfter(SecondsBeforeBadge, () => _countContainer.Active = true);
    }
}
