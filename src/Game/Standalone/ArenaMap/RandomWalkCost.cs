namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>A walker to whom some named areas of the ground cost more than others. The game's own ground has no such areas.</summary>
public interface IAreaWalker
{
    int AreaIndex(string name);

    float GetAreaCost(int area);

    void SetAreaCost(int area, float cost);
}

/// <summary>Varies a walker's ways by throwing dice for what its areas cost.</summary>
public sealed class RandomWalkCost(IAreaWalker agent, string[] areas)
{
    readonly (int Area, float Cost)[] _defaultCosts = [.. areas.Select(agent.AreaIndex).Select(area => (area, agent.GetAreaCost(area)))];

    public void RandomizeAreaCosts(float costA, float costB)
    {
        foreach (var (area, _) in _defaultCosts)
            agent.SetAreaCost(area, App.Current.Random.Value > 0.5f ? costA : costB);
    }

    /// <summary>To what they were when this was made.</summary>
    public void RestoreDefaultCosts()
    {
        foreach (var (area, cost) in _defaultCosts)
            agent.SetAreaCost(area, cost);
    }
}
