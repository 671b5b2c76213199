/*
 * Tries twelve points on a circle around the threat and keeps the walkable one nearest to the bot.
 */
namespace Zarvel.Game.Bots;

/// <summary>Writes the walkable point nearest to the bot that lies a distance away from a threat.</summary>
public sealed class LookForWayOut : TreeAction
{
    const int Directions = 12;
    const float GroundRadius = 0.6f;

    readonly Shared<SceneObject?> _threat = new();
    readonly Shared<Vector3> _outPosition = new();
    readonly Shared<float> _distance = 7;

    protected override TreeStatus OnUpdate()
    {
        if (_threat.Value is not { } threat)
            return TreeStatus.Failure;

        var here = SceneObject.Position;
        var least = float.PositiveInfinity;
        for (var i = 0; i < Directions; i++)
        {
            // The steps are 30 degrees apart: i = 3 gives 360 * 3 / 12 = 90.
            var away = Quaternion.Euler(0, 360f * i / Directions, 0) * Vector3.Forward;
            var point = threat.Position with { Y = here.Y } + away * _distance.Value;
            // The output is overwritten by each nearer point, so a run that finds none leaves its
            // former value.
            if (Navigation.Nearest(point, GroundRadius, out var ground) && Vector3.Distance(here, ground) < least)
                (least, _outPosition.Value) = (Vector3.Distance(here, ground), ground);
        }
        return SuccessIf(float.IsFinite(least));
    }
}
