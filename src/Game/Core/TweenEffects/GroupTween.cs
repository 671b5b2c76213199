namespace Zarvel.Game.Core;

/// <summary>One progress that moves many things in step.</summary>
public sealed class GroupTween
{
    readonly List<GroupTweenItem> _items = [];
    float _progress;

    public float GetProgress() => _progress;

    public void SetProgress(float progress)
    {
        _progress = progress;
        foreach (var item in _items)
            item.SetProgress(progress);
    }

    /// <summary>The item shows the present progress at once.</summary>
    public void Add(GroupTweenItem item)
    {
        _items.Add(item);
        item.SetProgress(_progress);
    }

    public void Remove(GroupTweenItem item) => _items.Remove(item);

    public Tween DOProgress(float endValue, float duration) => Tween.To(GetProgress, SetProgress, Maths.Clamp01(endValue), duration, this);
}
