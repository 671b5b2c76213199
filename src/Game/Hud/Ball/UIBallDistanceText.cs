namespace Zarvel.Game.Hud;

/// <summary>How far the ball is from the local player, unless the enemy has it, and the hint beside that.</summary>
public sealed class UIBallDistanceText : Component, ILateStep
{
    public required Label _distanceText;
    public required Widget _supportText, _pickUpText, _retrieveText;

    [Inject] BallManager _ballManager = null!;

    public void LateStep()
    {
        var local = LocalSide.Player;
        _distanceText.Active = local is not null && _ballManager.PlayerWithBall?.TeamController.IsEnemy(local) != true;
        if (local is not null)
            _distanceText.Set($"{(int)Vector3.Distance(local.SceneObject.Position, _ballManager.Ball.Position)} m");
    }

    public void SetSupport(bool enabled) => _supportText.Active = enabled;

    public void SetPickUp(bool enabled) => _pickUpText.Active = enabled;

    public void SetRetrieve(bool enabled) => _retrieveText.Active = enabled;
}
