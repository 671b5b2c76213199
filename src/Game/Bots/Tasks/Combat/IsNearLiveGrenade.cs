namespace Zarvel.Game.Bots;

/// <summary>Holds while the bot has noticed a frag grenade whose blast would catch it, and writes that grenade.</summary>
public sealed class IsNearLiveGrenade : TreeCondition
{
    // The share of the fuse after which a bot notices. It knows of its own team's throws; an enemy's it sees
    // the later the slower it reacts, so that a well-placed grenade hurts all but the best bots.
    const float NoticeOfOwn = 0.4f;
    const float EarliestNotice = 0.62f;
    const float NoticePerReactionSecond = 0.45f;

    readonly Shared<SceneObject?> _outGrenade = new();

    [Inject] readonly TeamManager _teamManager = null!;

    BotParameters Parameters => field ??= SceneObject.Need<BotParameters>();

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override bool Holds()
    {
        foreach (var grenade in Scenes.Live<Granade>())
        {
            var inReach = Vector3.Distance(grenade.SceneObject.Position, SceneObject.Position) < grenade.Settings.ExplosionRadius;
            if (grenade.Settings.GranadeType == GrenadeType.Explosion && inReach && Notices(grenade))
            {
                _outGrenade.Value = grenade.SceneObject;
                return true;
            }
        }
        return false;
    }

    bool Notices(Granade grenade) => grenade.Timer >= (_teamManager.GetPlayer(grenade.OwnerNetId)?.TeamId == Self.TeamId
        ? NoticeOfOwn
        : EarliestNotice + NoticePerReactionSecond * Parameters.SkillPreset.ReactionTime.Min);
}
