namespace Zarvel.Game.Combat;

/// <summary>One key calls a fighter's shield, sets it down and picks it up. The server decides which; the owner moves it.</summary>
public sealed class PlayerShieldController : NetworkBusComponent, IPerkAbility, ILateStep
{
    [Inject] ShieldSettingsSO _shieldSettings = null!;
    [Inject(ForOwner = true)] IPhysicalInput _input = null!;

    Shield? _shield;

    public required PlayerCharacterContainer CharacterContainer { get; init; }

    [Synced(nameof(SyncCarryingShield))] public bool CarryingShield { get; private set => Set(ref field, value); }

    public bool HasShield => _shield.Exists();

    public Perk Perk => Perk.Shield;

    public string Action => ActionNames.Perk1;

    public AbilityState State => _shield.Exists()
        ? AbilityState.AtWork(_shield.Health / _shieldSettings.Health, CarryingShield ? AbilityText.Carried : AbilityText.SetDown)
        : AbilityState.Ready;

    public bool HasPerk => PerkManager.EquippedPerks.Has(Perk.Shield);

    public bool IsAlive => SceneObject.Need<PlayerVitals>().IsAlive;

    PerkManager PerkManager => field ??= SceneObject.Need<PerkManager>();
    CharacterController CharacterController => field ??= SceneObject.Need<CharacterController>();

    [Subscribe]
    public void OnShieldInput(ShieldInputEvent e)
    {
        if (HasAuthority)
            ProcessShieldInput(checkForPerk: true);
    }

    // Late, so that the shield stands before where he has gone and turned in this frame.
    public void LateStep()
    {
        if (!HasAuthority)
            return;

        if (_input.GetButtonDown(ActionNames.Shield))
            ProcessShieldInput(checkForPerk: false);
        if (!CarryingShield)
            return;

        // Who has picked another perk in the shop has no key left to free his hands with.
        if (HasPerk)
            SetShieldPosition(applyOffset: true);
        else
            CmdDropShield();
    }

    public void SetShield(Shield shield)
    {
        _shield = shield;
        shield.SetOwner(this);
    }

    public void ServerSetShield(Shield shield)
    {
        if (NotServer())
            return;

        SetShield(shield);
        ClientSetShield(shield);
        PickUpShield(checkDistance: false);
    }

    public void PickUpShield(bool checkDistance)
    {
        if (NotServer())
            return;

        // A guest's press can cross the news that his shield is gone, so this is nobody's mistake.
        if (!_shield.Exists())
            Log.Warning("Cant pick up shield, it's not spawned");
        else if (!checkDistance || IsInReach(_shield.SceneObject))
            SetCarrying(true);
    }

    public void DropShield()
    {
        if (NotServer())
            return;
        SetCarrying(false);
    }

    public void ServerRemoveShield()
    {
        if (NotServer())
            return;

        _shield = null;
        ClientRemoveShield();
    }

    bool IsInReach(SceneObject thing) =>
        Vector3.Distance(thing.Position, SceneObject.Position) <= _shieldSettings.MinDistanceToPickUpShield;

    void ProcessShieldInput(bool checkForPerk)
    {
        if (checkForPerk && !HasPerk)
            return;

        if (!HasShield)
            CmdRequestShield();
        else if (CarryingShield)
            CmdDropShield();
        else
            CmdPickUpShield(checkDistance: true);
    }

    void SetShieldPosition(bool applyOffset)
    {
        if (!_shield.Exists())
            return;

        var body = CharacterContainer.SceneObject;
        var soles = CharacterController.Height / 2 - CharacterController.Centre.Y + CharacterController.Skin;
        var lift = (applyOffset ? _shieldSettings.CarryYOffset : 0) - soles;
        var place = body.Position + body.Forward * _shieldSettings.CarryDistance + Vector3.Up * lift;
        _shield.SceneObject.Pose = new(place, Quaternion.Euler(0, body.Angles.Y, 0));
    }

    void SetCarrying(bool carrying)
    {
        var old = CarryingShield;
        CarryingShield = carrying;

        // A server without a client of its own runs no hooks.
        if (!NetworkManager.IsClient && carrying != old)
            SyncCarryingShield(old, carrying);
    }

    void SyncCarryingShield(bool old, bool carrying)
    {
        if (carrying)
            Post(new ShieldPickedUpEvent(SceneObject.Id, NetId));
        else
            Post(new ShieldDroppedEvent(SceneObject.Id));
        if (HasAuthority)
            SetShieldPosition(applyOffset: carrying);
    }

    [Command]
    void CmdRequestShield()
    {
        if (Sent())
            return;
        Post(new RequestShieldServerEvent(this));
    }

    [Command]
    void CmdDropShield()
    {
        if (Sent())
            return;
        DropShield();
    }

    [Command]
    void CmdPickUpShield(bool checkDistance)
    {
        if (Sent(checkDistance))
            return;
        PickUpShield(checkDistance);
    }

    [ToAll]
    void ClientSetShield(Shield? shield)
    {
        if (Sent(shield))
            return;
        if (shield.Exists())
            SetShield(shield);
    }

    [ToAll]
    void ClientRemoveShield()
    {
        if (Sent())
            return;

        _shield = null;
        if (HasAuthority && CarryingShield)
            CmdDropShield();
    }
}
