/*
 * Checks how things turn: a character towards a direction, the view with the height of the aim,
 * and a dragged object after it is let go. The scenes are bare, holding little more than the
 * object under test.
 */
namespace Zarvel.Game.Tests;

public sealed class TurningTests : TestApp
{
    [Theory]
    [InlineData(270, 20, -36)]
    [InlineData(100, 20, 40)]
    [InlineData(270, 100, -90)]
    public void A_character_turns_the_shorter_way_and_never_past_its_target(float targetYaw, float speed, float turned)
    {
        var body = Scenes.Active.Add(new SceneObject());
        var character = body.Add(new PlayerCharacterContainer { CameraContainer = body, RotationSpeed = speed });

        // The direction also points 30 degrees off level, yet only its yaw may reach the body. A
        // yaw of 270 counts as -90; speed 20 covers 0.4 of that, giving -36, and speed 100 stops
        // at the full -90.
        character.RotateToDirection(Quaternion.Euler(30, targetYaw, 0) * Vector3.Forward);
        character.SmoothRotate(body.Position, speed);

        Assert.Equal(turned, body.Forward.Yaw, tolerance: 0.01f);
        Assert.Equal(0, body.Forward.Y, tolerance: 1e-5f);
    }

    [Theory]
    [InlineData(0.38f, 0)]
    [InlineData(0.545f, -7.5f)]
    [InlineData(0.9f, -7.5f)]
    [InlineData(0.285f, 3.75f)]
    public void The_aim_tilts_the_view_by_its_way_from_the_resting_height_and_by_the_zoom(float aimHeight, float tilt) =>
        Assert.Equal(tilt, new PlayerAnimationSettingsSO().AimTilt(0.38f, aimHeight, fieldOfView: 40), tolerance: 0.001f);

    [Theory]
    [InlineData(false, 6, -357)]
    [InlineData(false, 2, 0)]
    [InlineData(true, 6, -27)]
    public void A_fling_spins_on_and_slows_but_a_short_press_does_not(bool platform, int frames, float speedASecondLater)
    {
        DragSpinner spinner = platform ? new RotatingPlatform() : new TouchRotate();
        spinner.SetTarget(Scenes.Active.Add(new SceneObject { spinner }));
        Scenes.Active.Add(new Camera());
        for (var frame = 0; frame < frames; frame++)
        {
            Controls.Point(0, new Vector2(500 + (100 * frame), 500), down: true);
            Step();
        }

        // After six frames the pointer is already at 1000, so letting go adds no movement. After
        // two it was last at 600, and the jump to 1000 on release must not start a spin.
        Controls.Point(0, new Vector2(1000, 500), down: false);
        Run(1);

        Assert.Equal(speedASecondLater, spinner.RotationVelocity, tolerance: 1);
    }
}
