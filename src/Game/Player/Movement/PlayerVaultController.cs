namespace Zarvel.Game.Player;

/// <summary>Carries a person's fighter to the far side of the low obstacle that he looks at.</summary>
public sealed class PlayerVaultController : SteeredComponent
{
    const float HighestObstacle = 2;
    const float LandingSearchStep = 0.5f;
    const float ArrivalDistance = 0.1f;

    [Inject] VaultSettingsSO _vaultSettings = null!;

    Routine? _routine;
    int _ownLayer;

    public required LayerMask VaultObstaclesMask { private get; init; }

    public bool CanVault { get; set; } = true;
    public bool Vaulting { get; private set; }

    PlayerMovementController Movement => field ??= SceneObject.Need<PlayerMovementController>();
    PlayerStance PlayerStance => field ??= SceneObject.Need<PlayerStance>();

    public void Vault()
    {
        var atObstacle = PlayerStance.CurrentStance.Has(PlayerStance.Stance.LookingAtObstacle) &&
            PlayerStance.ObstacleHeight is > 0 and <= HighestObstacle;
        if (_vaultSettings.Enabled && CanVault && !Vaulting && atObstacle && FindLanding() is { } landing)
            _routine = Run(VaultTo(landing));
    }

    public void StopVault()
    {
        if (!Vaulting)
            return;
        _routine?.Stop();
        Vaulting = false;
        SceneObject.Layer = _ownLayer;
    }

    Vector3? FindLanding()
    {
        var (position, forward) = (SceneObject.Position, Movement.LookDirectionContainer.Forward);
        var start = position + forward;
        var landing = MaldrekUtilities.FindEmptyPosition(
            start, forward, _vaultSettings.VaultMaxDistance, VaultObstaclesMask, LandingSearchStep);
        if (landing.Same(start))
            return null;

        var top = GetObstacleTop(start);
        if (top == 0)
        {
            Log.Info("No obstacle height");
            return null;
        }

        var wayOver = Physics.Cast(position with { Y = top + 0.1f }, forward, DistanceTo(landing), VaultObstaclesMask);
        if (!wayOver.Found)
            return landing;

        Log.Info("");
        return null;
    }

    float GetObstacleTop(Vector3 point)
    {
        var (height, radius) = (_vaultSettings.RaycastHeight, _vaultSettings.ObstacleTopSphereCastRadius);
        return Physics.Cast(point + Vector3.Up * height, Vector3.Down, height, VaultObstaclesMask, radius).Point.Y;
    }

    IEnumerator<Wait> VaultTo(Vector3 landing)
    {
        Log.Info("Performs vault movement");
        Vaulting = true;
        _ownLayer = SceneObject.Layer;
        SceneObject.Layer = GameLayers.PlayerVaulting;
        var lastDistance = float.PositiveInfinity;
        for (var left = _vaultSettings.BreakVaultTimer; left > 0; left -= Time.Delta)
        {
            var distance = DistanceTo(landing);
            if (distance < ArrivalDistance || distance > lastDistance)
                break;
            lastDistance = distance;
            var direction = MaldrekUtilities.ZeroYDirection(SceneObject.Position, landing);
            Movement.SetMotion(direction * Movement.MoveSpeedParameters.WalkSpeed.Default());
            yield return Wait.Frame;
        }

        StopVault();
    }

    float DistanceTo(Vector3 point) => MaldrekUtilities.ZeroYDistance(SceneObject.Position, point);
}
