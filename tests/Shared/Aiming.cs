namespace Zarvel.Testing;

/// <summary>What a player judges by eye before he moves the mouse.</summary>
public static class Aiming
{
    /// <summary>The degrees, to the right and down, from the middle of the view to a point.</summary>
    public static Vector2 DegreesTo(Vector3 point)
    {
        var camera = Camera.Main!.SceneObject;
        var wanted = Quaternion.LookRotation(point - camera.Position).Angles;
        return new Vector2(Maths.DeltaAngle(camera.Angles.Y, wanted.Y), Maths.DeltaAngle(camera.Angles.X, wanted.X));
    }

    /// <summary>The degrees by which one unit of each look axis turns the view.</summary>
    public static Vector2 DegreesForAxes(TestGame game)
    {
        var speed = SettingsManager.LerpFloat(Setting.LookAroundSensitivity, 1, 30);
        return new Vector2(game.Get<InputSettingsSO>().YawDegrees(speed), speed);
    }

    /// <summary>The middle of a fighter's hit box.</summary>
    public static Vector3 At(this PlayerTeamController fighter, BodyPart.BodyPartType part) =>
        BodyPart.Find(fighter.SceneObject, part)!.Need<Collider>().Bounds.Centre;
}
