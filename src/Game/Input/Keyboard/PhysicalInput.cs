namespace Zarvel.Game.Input;

/// <summary>Drives the fighter by keyboard and mouse: its handlers post the same requests as the touch controls.</summary>
public sealed class PhysicalInput : Component, IFrameStep
{
    [Inject] Context _instantiator = null!;

    IPhysicalInputHandler[] _handlers = [];

    /// <summary>Whether the player may act. Handlers are stepped either way, so that they see a button let go.</summary>
    public bool IsActive { get; set; }

    protected override void OnCreated()
    {
        _handlers =
        [
            _instantiator.Make<ReloadInputHandler>(),
            _instantiator.Make<ChangeWeaponInputHandler>(),
            _instantiator.Make<AimModeInputHandler>(),
            _instantiator.Make<MovementInputHandler>(),
            _instantiator.Make<SwapShoulderInputHandler>(),
            _instantiator.Make<LookAroundInputHandler>(),
            _instantiator.Make<ShootInputHandler>(),
            _instantiator.Make<LeanOutInputHandler>(),
            _instantiator.Make<GrenadeInputHandler>(),
            _instantiator.Make<ShieldInputHandler>(),
            _instantiator.Make<PerkInputHandler<TeleportInputEvent>>(Perk.Teleport, ActionNames.Teleport),
            _instantiator.Make<PerkInputHandler<ActiveArmorInputEvent>>(Perk.ActiveArmor, ActionNames.ActiveArmor),
            _instantiator.Make<PerkInputHandler<SprintPerkInputEvent>>(Perk.Sprint, ActionNames.SprintPerk),
            _instantiator.Make<PerkInputHandler<MineInputEvent>>(Perk.Mine, ActionNames.Mine),
        ];
        foreach (var handler in _handlers)
            handler.Initialize();
    }

    protected override void OnDestroyed()
    {
        foreach (var handler in _handlers)
            handler.Dispose();
        _handlers = [];
    }

    public void FrameStep()
    {
        if (!NavigationManager.IsPhysical)
            return;

        foreach (var handler in _handlers)
            handler.Update(IsActive);
    }
}
