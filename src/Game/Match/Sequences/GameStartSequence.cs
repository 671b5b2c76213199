namespace Zarvel.Game.Match;

/// <summary>Opens a match where its server runs: a cutscene for newcomers, then the introduction.</summary>
public sealed class GameStartSequence : BusComponent
{
    [Inject] readonly GameLaunchSettings? _launchSettings = null;

    int _teamId;

    public float IntroductionTime { get; set; } = 3;

    public bool IsPlaying { get; private set; }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => _teamId = e.TeamId;

    public void Play(Action? onDone) => Run(Steps(onDone));

    IEnumerator<Wait> Steps(Action? onDone)
    {
        IsPlaying = true;
        var skipsCutscene = _launchSettings is { ShowGameStartCutscene: false, GameType: GameType.Local };
        if (!skipsCutscene && Scenes.Find<GameStartTimeline>() is { } cutscene)
        {
            Post(new GameStartSequenceTimelinePlayEvent());
            yield return Wait.For(cutscene.Play(_teamId, firstTime: _launchSettings is { MatchMetadata.FakeGame: true }));
        }

        Post(new IntroductionStartEvent());
        yield return Wait.Seconds(IntroductionTime);
        onDone?.Invoke();
        IsPlaying = false;
    }
}
