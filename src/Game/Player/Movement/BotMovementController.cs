namespace Zarvel.Game.Player;

/// <summary>A bot's movement: scaled by its skill, and at rest while its navigation agent carries it.</summary>
public sealed class BotMovementController : PlayerMovementController
{
    [Inject] BotParameters? _botParameters = null;

    BotController? _botController;
    Agent _navMeshAgent = null!;

    protected override bool SteeredByServer => true;

    public override void SetMaxMoveSpeed(bool sprinting)
    {
        base.SetMaxMoveSpeed(sprinting);
        if (_botParameters?.SkillPreset is not { } skill)
            return;
        if (PlayerStance.Aiming)
            MaxMoveSpeed *= skill.AimMoveSpeedMultiplier;
        else
            MaxMoveSpeed *= _botController is { InCombat: true } ? skill.CombatMoveSpeedMultiplier : skill.MoveSpeedMultiplier;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _navMeshAgent = SceneObject.Need<Agent>();
        _botController = Get<BotController>();
    }

    protected override void Step()
    {
        base.Step();
        CurrentMagnitude = MovementMagnitude > 0 ? 1 : 0;
    }

    protected override void MoveCharacterController(Vector3 motion, float deltaTime, bool applyDeltaTime)
    {
        if (!_navMeshAgent.Enabled)
            base.MoveCharacterController(motion, deltaTime, applyDeltaTime);
    }

    protected override void CalculateVelocity() =>
        SetVelocity(_navMeshAgent.Enabled ? _navMeshAgent.Velocity : CharacterController.Velocity);
}
