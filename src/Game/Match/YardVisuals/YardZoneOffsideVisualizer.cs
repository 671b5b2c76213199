namespace Zarvel.Game.Match;

/// <summary>Something that hangs on an offside line and shows its state.</summary>
public abstract class YardZoneOffsideVisualizer : Component
{
    public virtual void OnOwnershipChanged(Ownership ownership)
    {
    }

    public virtual void OnOffsideVisibleChanged(bool visible)
    {
    }
}
