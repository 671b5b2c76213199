namespace Zarvel.Game.Progression;

/// <summary>Holds the view of the first pistol and does nothing with it; <see cref="ArmoryModelManager"/> shows the models.</summary>
public sealed class ArmoryViewManager : Component
{
    public ArmoryState? _glock;

    /// <summary>The view of one item.</summary>
    public sealed record ArmoryState(ArmoryModelView ArmoryModelView);
}
