namespace Zarvel.Game.Bots;

/// <summary>Holds while the bot has noticed a frag grenade whose blast would catch it, and writes that grenade.</summary>
public sealed class IsNearLiveGrenade : TreeCondition
{
    // The share of the fuse after which a bot notices: the slower it reacts, the less time is left to run.
    const float EarliestNotice = 0.45f;
    const float NoticePerReactionSecond = 0.5f;

    readonly Shared<SceneObject?> _outGrenade = new();

    BotParameters Parameters => field ??= SceneObject.Need<BotParameters>();

    protected override bool Holds()
    {
        foreach (var grenade in Scenes.Live<Granade>())
        {
            bool noticed = grenade.Timer >= EarliestNotice + NoticePerReactionSecond * Parameters.SkillPreset.ReactionTime.Min;
            if (noticed && Vector3.Distance(grenade.SceneObject.Position, SceneObject.Position) < grenade.Settings.ExplosionRadius)
            {
                _outGrenade.Value = grenade.SceneObject;
                return true;
            }
        }
        return false;
    }
}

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
        float least = float.PositiveInfinity;
        for (int i = 0; i < Directions; i++)
        {
            var away = Quaternion.Euler(0, 360f * i / Directions, 0) * Vector3.Forward;
            var point = threat.Position with { Y = here.Y } + away * _distance.Value;
            if (Navigation.Nearest(point, GroundRadius, out var ground) && Vector3.Distance(here, ground) < least)
                (least, _outPosition.Value) = (Vector3.Distance(here, ground), ground);
        }
        return SuccessIf(float.IsFinite(least));
    }
}
