/*
 * Turns match events into emitter plays and global sound parameters. Voice lines pass through a
 * queue that a single coroutine works off, so that calls raised together are heard one after
 * another. The crowd's mood is computed anew from the zone counts at the start and at each change
 * of ownership. The kill streak and countdown step are carried from event to event, and until the
 * local player's identity arrives a kill only makes the crowd cheer.
 */
namespace Zarvel.Game.Services;

/// <summary>The stadium's part in a match: the crowd and its mood, the music, the announcer and the countdown.</summary>
public sealed class GameplayAudioManager : BusComponent
{
    public const string CrowdHypeParamKey = "CrowdHype";
    public const string CountdownParamKey = "MatchCntDwn";
    public const string ZoneCapParamKey = "ZoneCap";
    const string KillCountParamKey = "KillCount";
    const int CrowdHypeBaseDistanceScore = 5;
    const int CrowdHypeTeamsDistanceScore = 5;
    const int LongestStreakSound = 7;
    /// <summary>
    /// Counted from the start of one call to the start of the next, not from its end.
    /// </summary>
    const float SecondsBetweenVoiceOvers = 1;

    public required Emitter _roomToneAudioEmitter;
    public required Emitter _crowdAudioEmitter;
    public required Emitter _crowdCheerAudioEmitter;
    public required Emitter _killVOAudioEmitter;
    public required Emitter _doubleKillVOAudioEmitter;
    public required Emitter _tripleKillVOAudioEmitter;
    public required Emitter _headshotVOAudioEmitter;
    public required Emitter _revDeniedVOAudioEmitter;
    public required Emitter _killingSpreeVOAudioEmitter;
    public required Emitter _dominatingSpreeVOAudioEmitter;
    public required Emitter _countdown321SpreeVOAudioEmitter;
    public required Emitter _killstreakAudioEmitter;
    public Emitter? _musicAudioEmitter;

    /// <summary>On the desk, but never played from here: a zone that is taken makes its own sound.</summary>
    public Emitter? _zonesCapAudioEmitter;

    [Inject] readonly ScenesSO _scenes = null!;
    [Inject] readonly TeamManager _teamManager = null!;
    /// <summary>
    /// May be absent in modes without zones to hold; the crowd's mood is then left alone.
    /// </summary>
    [Inject] readonly YardModePointsManager? _yardModePointsManager = null;

    readonly Queue<Emitter> _queuedVoiceOvers = new();
    PlayerRuntimeIdentity? _localPlayerIdentity;
    Routine? _runVoiceOverQueueCoroutine;
    /// <summary>
    /// Goes from 0 to 4 and round again: 0 waits for a new countdown, and 1 to 4 set the parameter
    /// to 3, 2, 1 and 0.
    /// </summary>
    int _countdownStep;
    int _killstreak;

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitialized(LocalPlayerTeamControllerInitializedEvent e) =>
        _localPlayerIdentity = e.LocalPlayerTeamController.Identity;

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e)
    {
        if (e.BeginsGame)
            _killstreak = 0;
    }

    /// <summary>The clock is told once a second; each telling takes the countdown one step on at most.</summary>
    [Subscribe]
    public void OnBreakTimeUpdated(BreakTimeUpdatedEvent e)
    {
        // Step 0 waits for a time above 3, step 1 for one below 4, and steps 2, 3 and 4 for at
        // most 3, 2 and 1. Told 5, 4, 3, 2, 1, 0, it arms at 5, skips 4, sends 3 with the voice at
        // 3, then sends 2, 1 and 0.
        var due = _countdownStep switch { 0 => e.Time > 3, 1 => e.Time < 4, _ => e.Time <= 5 - _countdownStep };
        if (!due)
            return;

        if (_countdownStep > 0)
            Sounds.SetGlobal(CountdownParamKey, 4 - _countdownStep);
        if (_countdownStep == 1)
            _countdown321SpreeVOAudioEmitter.Play();
        // Back at step 0 a time above 3 is needed again, so further tellings near zero stay
        // silent.
        _countdownStep = (_countdownStep + 1) % 5;
    }

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e) => UpdateCrowdHype();

    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e)
    {
        _crowdCheerAudioEmitter.Play();
        if (_localPlayerIdentity is null)
            return;

        // His own death is tested first, so killing himself ends the streak. Kills of team-mates
        // neither add to it nor end it.
        if (e.VictimNetId == _localPlayerIdentity.MappedNetId)
            _killstreak = 0;
        else if (e.KillerNetId == _localPlayerIdentity.MappedNetId && !_teamManager.IsSameTeam(e.KillerNetId, e.VictimNetId))
            CelebrateKill(e.KilledByHeadshot);
    }

    [Subscribe]
    public void OnAchivementMessege(AchivementMessege e)
    {
        var call = e.Type switch
        {
            Achievements.DoubleKill => _doubleKillVOAudioEmitter,
            Achievements.TrippleKill => _tripleKillVOAudioEmitter,
            Achievements.KillingSpree => _killingSpreeVOAudioEmitter,
            Achievements.Domination => _dominatingSpreeVOAudioEmitter,
            Achievements.RevengeDenied => _revDeniedVOAudioEmitter,
            _ => null,
        };
        // Achievements without a voice line queue nothing.
        if (call is not null)
            QueueVoiceOver(call);
    }

    /// <summary>From 0 to 10: the less ground is free and the more one team holds, the wilder the crowd.</summary>
    public static int CrowdHype(int neutralZones, int leadingZones, int zones) =>
        CrowdHypeBaseDistanceScore - Maths.FloorToInt(CrowdHypeBaseDistanceScore * (neutralZones / (float)zones)) +
        CrowdHypeTeamsDistanceScore - Maths.FloorToInt(CrowdHypeTeamsDistanceScore * (1 - leadingZones / (float)zones));

    public void QueueVoiceOver(Emitter emitter)
    {
        _queuedVoiceOvers.Enqueue(emitter);
        // True when no run was started or the last one is done. A running one picks up the new
        // call by itself, and a second would play calls over each other.
        if (_runVoiceOverQueueCoroutine is not { IsDone: false })
            _runVoiceOverQueueCoroutine = Run(RunVoiceOverQueue());
    }

    protected override void OnStarted()
    {
        // The onboarding yard's stands are empty.
        if (SceneObject.Scene.Path != _scenes.Onboarding)
        {
            _crowdAudioEmitter.Play();
            _musicAudioEmitter?.Play();
        }
        _roomToneAudioEmitter.Play();
        // Sets the mood before the first zone changes hands.
        UpdateCrowdHype();
    }

    void CelebrateKill(bool headshot)
    {
        QueueVoiceOver(headshot ? _headshotVOAudioEmitter : _killVOAudioEmitter);
        // Stopped first so that the sound starts over when kills follow quickly.
        _killstreakAudioEmitter.Stop();
        _killstreakAudioEmitter.Play();
        // Incremented before use, so the first kill sends 1. The eighth still sends 7, though the
        // count itself goes on.
        _killstreakAudioEmitter.Set(KillCountParamKey, Math.Min(++_killstreak, LongestStreakSound));
    }

    IEnumerator<Wait> RunVoiceOverQueue()
    {
        while (_queuedVoiceOvers.TryDequeue(out var call))
        {
            call.Play();
            // The wait also follows the last call, so one queued during it still keeps its
            // distance.
            yield return Wait.Seconds(SecondsBetweenVoiceOvers);
        }
    }

    void UpdateCrowdHype()
    {
        // Asking for at least one zone also keeps CrowdHype from dividing by zero.
        if (_yardModePointsManager is not { YardZones.Count: > 0 and var zones } mode)
            return;

        var lead = Math.Max(mode.GetHeldZonesCount(Ownership.Team1), mode.GetHeldZonesCount(Ownership.Team2));
        // With 4 zones, 1 neutral and 2 held by the leader, the free ground gives 5 - 1 and the
        // lead 5 - 2, so 7. All neutral gives 0, and all held by one team 10.
        Sounds.SetGlobal(CrowdHypeParamKey, CrowdHype(mode.GetHeldZonesCount(Ownership.Neutral), lead, zones));
    }
}
