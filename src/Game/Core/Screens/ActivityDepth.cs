namespace Zarvel.Game.Core;

/// <summary>Hands out the sorting orders of a scene's screens: each is one above the last that is still held.</summary>
public sealed class ActivityDepth : Component
{
    readonly List<int> _depthList = [100];

    public int Request()
    {
        _depthList.Add(_depthList[^1] + 1);
        return _depthList[^1];
    }

    public void Release(int depth) => _depthList.Remove(depth);
}
