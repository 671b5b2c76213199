namespace Zarvel.Game.Progression;

/// <summary>Reveals a box's blueprint cards one by one, and then consumes the oldest box. Only the developer console opens it.</summary>
public sealed class BlueprintsActivity : Component
{
    public const string Path = "UI/Activities/BlueprintsActivity";

    public required UILootBox _uiLootBox;
    public required Button _tapArea;

    [Inject] Activity _activity = null!;
    [Inject] LootBoxManager _lootBoxManager = null!;

    protected override void OnCreated()
    {
        _uiLootBox.OnLastCardShown += OnLastCardShown;
        _tapArea.Clicked += OnTap;
    }

    protected override void OnStarted() => TryToShowLootBoxView();

    void OnTap() => _uiLootBox.TryToShowCard(forceFirstCard: false);

    void OnLastCardShown()
    {
        _lootBoxManager.ConsumeOldestLootBox();
        _activity.Finish();
    }

    void TryToShowLootBoxView()
    {
        if (!_lootBoxManager.LootBoxesAvailable)
        {
            Log.Warning("No loot box to show.");
            _activity.Finish();
            return;
        }

        _uiLootBox.CreateCardViews(PrepareLootBoxViewData());
        _uiLootBox.StartAnimations();
    }

    /// <summary>Blueprint points follow fame, so no box holds a card.</summary>
    static List<UICardViewData> PrepareLootBoxViewData() => UICardViewData.Stacked([]);
}
