namespace Zarvel.Game.Input;

/// <summary>One direction of an axis, read as a button.</summary>
public sealed class AxisButton(IPhysicalInput input, string axisName, AxisButton.AxisContribution axisContribution, float threshold)
{
    public enum AxisContribution
    {
        POSITIVE,
        NEGATIVE,
    }

    public bool IsDown { get; private set; }
    public bool IsPressed { get; private set; }
    public bool IsUp { get; private set; }

    public void Update()
    {
        var value = input.GetAxis(axisName);
        var pressed = (axisContribution == AxisContribution.POSITIVE ? value : -value) > threshold;
        IsDown = pressed && !IsPressed;
        IsUp = !pressed && IsPressed;
        IsPressed = pressed;
    }
}
