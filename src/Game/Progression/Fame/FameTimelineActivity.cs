namespace Zarvel.Game.Progression;

/// <summary>The fame track: its rewards in a row, a bar as far as the player has come, and the view on what he should see.</summary>
public sealed class FameTimelineActivity : Component
{
    public const string Path = "UI/Activities/FameTimelineActivity";

    const float ScrollSeconds = 0.5f;

    public required Template<UIFameTimelineItem> _itemTemplate;
    public required Widget _itemsContainer;
    public required UIDeltaSizeProgressBar _progressBar;

    /// <summary>Begins at the left end of the track, and is as wide as the progress.</summary>
    public required Widget _progressBarFill;

    public required Scroll _scrollRect;

    [Inject] Context _instantiator = null!;
    [Inject] FameTimelineManager _timeline = null!;
    readonly List<UIFameTimelineItem> _fameTimelineItems = [];

    protected override void OnStarted()
    {
        foreach (var (index, data) in _timeline.TimelineItemsOrdered.Index())
        {
            var item = CreateItem();
            item.Initialize(index, data, _timeline.ItemUnlocked(index), _timeline.CanUnlock(index));
            item.SceneObject.Name = $"FameTimelineItem_{index}";
            item.SceneObject.Need<TutorialObjectIdentifier>().SetIdentifier(item.SceneObject.Name);
            _fameTimelineItems.Add(item);
        }

        CreateItem().Initialize(-1, null, unlocked: false, canBeUnlocked: false);
        _progressBar.SetSizePercentage(0);
        Run(AnimateTimelineProgress(_timeline.GetFame()));
    }

    UIFameTimelineItem CreateItem() => _instantiator.Create(_itemTemplate, _itemsContainer.SceneObject);

    IEnumerator<Wait> AnimateTimelineProgress(int fame)
    {
        yield return Wait.Frame;
        var next = _timeline.TimelineItemsOrdered.Count(item => item.FameNeeded < fame);
        var (from, to) = (Station(next - 1), Station(Math.Min(next, _fameTimelineItems.Count - 1)));
        var share = from.Fame == to.Fame ? 0 : Maths.Clamp01((fame - from.Fame) / (float)(to.Fame - from.Fame));
        _progressBar.SetSizeAnimated(float.Lerp(from.X, to.X, share));

        var target = _fameTimelineItems.Take(next).FirstOrDefault(item => item.CanBeUnlocked)
            ?? _fameTimelineItems.ElementAtOrDefault(next);
        if (target is not null)
            _scrollRect.ScrollTo(_scrollRect.ValueCentring(target.SceneObject.Need<Widget>()), ScrollSeconds);
    }

    /// <summary>An item's fame and its distance from the track's start, which is the station before the first.</summary>
    (int Fame, float X) Station(int index) => index < 0
        ? (0, 0)
        : (_timeline.TimelineItemsOrdered[index].FameNeeded,
            _progressBarFill.ToLocal(_fameTimelineItems[index].SceneObject.Need<Widget>().ScreenRect.Centre)?.X ?? 0);
}
