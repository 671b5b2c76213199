namespace Zarvel.Game.Match;

/// <summary>The boundary after one fight zone, towards the enemy.</summary>
public sealed class YardZoneOffsideLine : Component
{
    bool _offsetVisible;

    public Ownership OwnerShip { get; private set; }

    public SceneObject? Gate { get; init; }

    List<YardZoneOffsideVisualizer> Visualizers => field ??= SceneObject.GetAll<YardZoneOffsideVisualizer>(In.Children, inactive: true);

    public void SetOwnership(Ownership ownership)
    {
        if (OwnerShip == ownership)
            return;

        OwnerShip = ownership;
        RepeatOwnership();
    }

    public void SetOffside(bool visible)
    {
        if (_offsetVisible == visible)
            return;

        _offsetVisible = visible;
        foreach (var visualizer in Visualizers)
            visualizer.OnOffsideVisibleChanged(visible);
    }

    public void SetGate(bool visible) => Gate?.Active = visible;

    /// <summary>For when the same owner means another colour, because the local player has got his team.</summary>
    public void RepeatOwnership()
    {
        foreach (var visualizer in Visualizers)
            visualizer.OnOwnershipChanged(OwnerShip);
    }
}
