namespace Zarvel.Game.Input;

/// <summary>Buttons and axes by the name of the action that they stand for.</summary>
public interface IPhysicalInput
{
    bool GetButtonDown(string actionName);

    bool GetButton(string actionName);

    bool GetButtonUp(string actionName);

    float GetAxis(string actionName);

    /// <summary>What the axis has gathered for the next frame so far.</summary>
    float GetPendingAxis(string actionName);
}
