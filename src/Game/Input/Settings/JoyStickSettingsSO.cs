namespace Zarvel.Game.Input;

/// <summary>The on-screen movement joystick.</summary>
public sealed record JoyStickSettingsSO : GoogleSheetSettingsObject
{
    /// <summary>A range of compass degrees.</summary>
    public readonly record struct SwipeDirection(float fromAngle, float toAngle);

    public bool JoystickEnabled { get; init; } = true;
    public bool JoystickVerticalInputEnabled { get; init; } = true;
    public bool JoystickHorizontalInputEnabled { get; init; } = true;
    public bool JoystickVisible { get; init; } = true;

    /// <summary>Whether the joystick's base follows a finger that leaves it.</summary>
    [GoogleSheet] public bool MoveJoystickOnEdge { get; init; } = true;

    [GoogleSheet] public float JoystickSizeMinInch { get; init; } = 1.2f;
    [GoogleSheet] public float JoystickSizeMaxInch { get; init; } = 0.4f;
    [GoogleSheet] public float AlternateJoystickSizeMinInch { get; init; } = 2.4f;
    [GoogleSheet] public float AlternatJoystickSizeMaxInch { get; init; } = 0.8f;
    public Vector2 RotationSpeed { get; init; } = Vector2.One;
    public Vector2 JoystickDeadzone { get; init; } = new(0.05f);

    // The sectors of a swipe in eight directions. Slides know four, and do not read these.
    public SwipeDirection Up { get; init; }
    public SwipeDirection Down { get; init; }
    public SwipeDirection Left { get; init; }
    public SwipeDirection LeftUp { get; init; }
    public SwipeDirection LeftDown { get; init; }
    public SwipeDirection Right { get; init; }
    public SwipeDirection RightUp { get; init; }
    public SwipeDirection RightDown { get; init; }

    public float JoystickSizeInch => SettingsManager.LerpFloat(Setting.MovementSensitivity, JoystickSizeMinInch, JoystickSizeMaxInch);

    public float AlternateJoystickSizeInch =>
        SettingsManager.LerpFloat(Setting.MovementSensitivity, AlternateJoystickSizeMinInch, AlternatJoystickSizeMaxInch);
}
