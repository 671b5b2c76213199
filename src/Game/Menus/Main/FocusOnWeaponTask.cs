namespace Zarvel.Game.Menus;

/// <summary>Takes the player to the cheapest weapon that he can claim, and lasts until he leaves it.</summary>
public sealed class FocusOnWeaponTask(ArmoryUserProgressManager armoryProgress) : TaskBehaviour
{
    ArmoryManager? _armoryManager;
    bool _focused;

    public bool HasBegun { get; private set; }

    public override void Begin() => HasBegun = true;

    public override TaskState Tick()
    {
        if (_armoryManager is null)
        {
            _armoryManager = Scenes.Find<ArmoryManager>();
            Log.Info($"FocusOnWeaponTask -> FindObjectOfType ArmoryManager {_focused}");
            if (_armoryManager is null)
                return TaskState.Running;
        }

        if (!_focused && armoryProgress.GetClaimCountForAllWeapons(primary: true, secondary: false) < 1)
            return TaskState.Success;

        if (!_focused && _armoryManager.IsInit)
        {
            _armoryManager.MoveToTheCheapest();
            _focused = true;
        }

        return _focused && !_armoryManager.IsFocused ? TaskState.Success : TaskState.Running;
    }
}
