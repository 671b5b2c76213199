namespace Zarvel.Game.Input;

/// <summary>Not built yet: bends a finger's turn towards an enemy near the crosshair. It is never active.</summary>
public sealed class AimAssist : Component
{
    public bool IsActive => false;

    public void Initialize(PlayerTeamController playerTeamController, Camera lookCamera)
    {
    }

    public Vector2 Assist(float deltaTime, Vector2 lookInputDelta) => lookInputDelta;
}
