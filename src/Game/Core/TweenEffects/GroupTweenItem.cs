namespace Zarvel.Game.Core;

/// <summary>Something that follows the progress of a <see cref="GroupTween"/>.</summary>
public abstract class GroupTweenItem
{
    public abstract void SetProgress(float progress);
}
