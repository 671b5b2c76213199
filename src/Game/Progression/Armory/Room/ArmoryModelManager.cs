namespace Zarvel.Game.Progression;

/// <summary>The models on the armory's walls.</summary>
public sealed class ArmoryModelManager : Component
{
    public required IReadOnlyDictionary<ArmorySlot, ArmoryModelView> _views;
    [Inject] WeaponUnlockManager _unlocks = null!;

    public void Refresh()
    {
        foreach (var (slot, view) in _views)
            view.SetView(_unlocks.IsUnlocked(slot.Item));
    }
}
