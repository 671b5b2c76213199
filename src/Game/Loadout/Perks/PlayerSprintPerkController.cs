namespace Zarvel.Game.Loadout;

/// <summary>The ability with which a fighter charges ahead and cannot fire. It ends early when something stops him.</summary>
public sealed class PlayerSprintPerkController : TimedPerkController
{
    const float RunUpSeconds = 1;
    const int MostSlowFrames = 4;

    [Inject] SprintPerkSettingsSO _sprintPerkSettings = null!;

    UIShootingInputPanel? _shootingInputPanel;
    int _lowSpeedFrames;

    public override Perk Perk => Perk.Sprint;

    public override string Action => ActionNames.SprintPerk;

    public bool SprintActivated => Activated;

    public bool IsUsingSprint => Activated && MovementController.Moving;

    public float SpeedMultiplier => _sprintPerkSettings.SpeedMultiplier;

    protected override AbilityText TextAtWork => AbilityText.Sprinting;

    protected override float Duration => _sprintPerkSettings.Duration;

    protected override float RegainTime => _sprintPerkSettings.RegainTime;

    PlayerMovementController MovementController => field ??= SceneObject.Need<PlayerMovementController>();

    [Subscribe]
    public void OnSprintPerkInput(SprintPerkInputEvent e)
    {
        if (!HasAuthority)
            return;

        if (IsServer)
            ServerActivateSprint();
        else
            CommandActivateSprint();
    }

    public override void FrameStep()
    {
        base.FrameStep();
        if (!HasAuthority)
            return;

        HoldFire();
        if (Activated)
            EndWhenStopped();
    }

    public void ServerActivateSprint()
    {
        if (NotServer())
            return;
        Activate();
    }

    public void ServerDeactivateSprint()
    {
        if (NotServer())
            return;
        Deactivate();
    }

    protected override void OnStartAuthority() => _shootingInputPanel = Scenes.Find<UIShootingInputPanel>();

    protected override void OnStatusChanged()
    {
        if (Activated)
        {
            _lowSpeedFrames = 0;
            Sounds.Cue(nameof(SprintPerkStatusChangedEvent), SceneObject.Position);
        }

        if (HasAuthority)
            Post(new SprintPerkStatusChangedEvent(Activated));
    }

    protected override void OnOwnTimerChanged() => Post(new SprintPerkTimerUpdatedEvent(TimerNormalized, Activated));

    /// <summary>A panel that something else has switched off is left alone.</summary>
    void HoldFire()
    {
        if (_shootingInputPanel is not { } panel)
            return;

        if (IsUsingSprint && panel.Enabled)
            (panel.Enabled, panel.LooksOnly) = (false, true);
        else if (!IsUsingSprint && panel.LooksOnly)
            (panel.Enabled, panel.LooksOnly) = (true, false);
    }

    void EndWhenStopped()
    {
        var upToSpeed = TimerNormalized * Duration < Duration - RunUpSeconds;
        var slow = MovementController.Velocity.Length() < _sprintPerkSettings.SpeedToDeactivateSprint;
        if (!upToSpeed || !slow || ++_lowSpeedFrames <= MostSlowFrames)
            return;

        if (IsServer)
            ServerDeactivateSprint();
        else
            CommandDeactivateSprint();
    }

    [Command]
    void CommandActivateSprint()
    {
        if (Sent())
            return;
        ServerActivateSprint();
    }

    [Command]
    void CommandDeactivateSprint()
    {
        if (Sent())
            return;
        ServerDeactivateSprint();
    }
}
