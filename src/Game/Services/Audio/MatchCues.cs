/*
 * Answers match events with sound cues named after the event types, so renaming a type changes the
 * cue that is asked for. Some cues have no position, while others play at a fighter or a point of
 * impact. Zone changes and the ends of rounds and games also say whether the news is good for the
 * local player's team. The owner last seen of each zone is kept, because a change matters only
 * when his team gains or loses it.
 */
namespace Zarvel.Game.Services;

/// <summary>
/// Gives sound to the happenings of a match that have no emitter of their own. The sound library says which, by the event's name.
/// </summary>
public sealed class MatchCues : ZoneCues
{
    [Inject] readonly TeamManager _teamManager = null!;

    /// <summary>
    /// A zone not yet heard of reads as the enum's zero value.
    /// </summary>
    readonly Dictionary<ZoneBase, Ownership> _owners = [];

    /// <summary>
    /// Read anew at each use, as the team is 0 until there is a local controller.
    /// </summary>
    static int OwnTeam => LocalPlayerTeamController.LocalController?.TeamId ?? 0;

    /// <summary>
    /// Makes the local player's object the ear.
    /// </summary>
    [Subscribe]
    public void OnLocalPlayerInitialized(LocalPlayerTeamControllerInitializedEvent e) =>
        Sounds.Current.Ear = e.LocalPlayerTeamController.SceneObject;

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => Sounds.Cue(nameof(RoundStartedEvent));

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => Sounds.Cue(nameof(LocalPlayerRespawnedEvent));

    [Subscribe]
    public void OnItemBought(ItemBoughtEvent e) => Sounds.Cue(nameof(ItemBoughtEvent));

    [Subscribe]
    public void OnFailedToBuyItem(FailedToBuyItemEvent e) => Sounds.Cue(nameof(FailedToBuyItemEvent));

    [Subscribe]
    public void OnShopOpened(ShopOpendEvent e) => Sounds.Cue(nameof(ShopOpendEvent));

    /// <summary>
    /// The event carries only a scene object's id, so the fighter has to be looked up for his
    /// position.
    /// </summary>
    [Subscribe]
    public void OnShieldPickedUp(ShieldPickedUpEvent e) => CueAtFighter(nameof(ShieldPickedUpEvent), e.SceneObjectId);

    [Subscribe]
    public void OnShieldDropped(ShieldDroppedEvent e) => CueAtFighter(nameof(ShieldDroppedEvent), e.SceneObjectId);

    [Subscribe]
    public void OnWeaponChanged(LocalPlayerWeaponChangedEvent e) => Sounds.Cue(nameof(LocalPlayerWeaponChangedEvent));

    [Subscribe]
    public void OnGrenadeActivated(LocalGrenadeActivatedEvent e) => Sounds.Cue(nameof(LocalGrenadeActivatedEvent));

    [Subscribe]
    public void OnGrenadeThrown(GrenadeThrowAnimationEvent e) => CueAtFighter(nameof(GrenadeThrowAnimationEvent), e.SceneObjectId);

    [Subscribe]
    public void OnDodgeStarted(DodgeStartedEvent e) => CueAtFighter(nameof(DodgeStartedEvent), e.SceneObjectId);

    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e) => CueAtFighter(nameof(SlideStartedEvent), e.SceneObjectId);

    /// <summary>
    /// The event brings its own position, so no fighter is needed.
    /// </summary>
    [Subscribe]
    public void OnBulletHit(BulletHitRegisteredEvent e) => Sounds.Cue(nameof(BulletHitRegisteredEvent), e.HitPosition);

    /// <summary>
    /// Where no player is found, CueAt stays silent.
    /// </summary>
    [Subscribe]
    public void OnDamageDealt(DemageDealtEvent e) => CueAt(nameof(DemageDealtEvent), _teamManager.GetPlayer(e.TO));

    [Subscribe]
    public void OnLocalPlayerHit(LocalPlayerHitDirectionEvent e) => Sounds.Cue(nameof(LocalPlayerHitDirectionEvent));

    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e) => CueAt(nameof(PlayerKilledEvent), _teamManager.GetPlayer(e.VictimNetId));

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => Sounds.Cue(nameof(LocalPlayerKilledEvent));

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e)
    {
        var own = (Ownership)OwnTeam;
        // The old owner has to be read before the map is overwritten below; otherwise held and
        // holds would be equal and no cue would come.
        var held = _owners.GetValueOrDefault(e.Zone) == own;
        var holds = e.Zone.Ownership == own;
        _owners[e.Zone] = e.Zone.Ownership;
        // For a player of Team1, a zone going from Neutral to Team2 is silent, from Team2 to Team1
        // passes true, and from Team1 to Team2 passes false.
        if (held != holds)
            CueZone(holds);
    }

    /// <summary>A war zone's pillar starts a clock long before the zone itself changes hands.</summary>
    [Subscribe]
    public void OnZoneTakeOverUpdated(ZoneTakeOverUpdatedEvent e)
    {
        // Neutral means that no team is taking over, so there is nobody to cue for.
        if (e.TeamTakingOver != Ownership.Neutral)
            CueZone(e.TeamTakingOver == (Ownership)OwnTeam);
    }

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        // Without a winner there is neither good nor bad news, so the round ends without this cue.
        if (e.WinnerTeamId != 0)
            Sounds.Cue(nameof(RoundEndedEvent), good: e.WinnerTeamId == OwnTeam);
    }

    [Subscribe]
    public void OnOverTimeStarted(OverTimeStartedEvent e) => Sounds.Cue(nameof(OverTimeStartedEvent));

    /// <summary>Where an overtime goes on with the same round, its news is this.</summary>
    [Subscribe]
    public void OnOverTimeUpdated(OverTimeUpdatedEvent e)
    {
        // Uses the cue name of OnOverTimeStarted, so both ways into overtime sound the same; a
        // status of false is silent.
        if (e.OverTimeStatus)
            Sounds.Cue(nameof(OverTimeStartedEvent));
    }

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => Sounds.Cue(nameof(GameEndedEvent), good: e.WinnerTeamId == OwnTeam);

    void CueAtFighter(string happening, int sceneObjectId)
    {
        // Goes through the fighters comparing scene object ids; an id that belongs to none of them
        // makes no sound.
        foreach (var fighter in _teamManager.Players.Values)
        {
            if (fighter.SceneObject.Id == sceneObjectId)
                CueAt(happening, fighter);
        }
    }

    /// <summary>
    /// Takes the fighter's position at the moment of the call, and accepts null so that callers can
    /// pass a lookup's result directly.
    /// </summary>
    static void CueAt(string happening, PlayerTeamController? fighter)
    {
        if (fighter is not null)
            Sounds.Cue(happening, fighter.SceneObject.Position);
    }
}
