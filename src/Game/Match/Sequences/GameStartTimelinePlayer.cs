namespace Zarvel.Game.Match;

/// <summary>Plays the cutscene that suits the local player's team.</summary>
public sealed class GameStartTimelinePlayer : GameStartTimeline
{
    [Inject] readonly DevToDevRemoteConfig _remoteConfig = null!;

    public Timeline? Blue { get; init; }

    public Timeline? Red { get; init; }

    public Timeline? FirstTimeBlue { get; init; }

    public Timeline? GetPlayable(int team, bool firstTime) => team == 2 ? Red : firstTime ? FirstTimeBlue : Blue;

    public override Routine Play(int team, bool firstTime)
    {
        Log.Info(">> teamId: " + team);
        return Run(Steps(_remoteConfig.UsesAlternativeGameSettings ? null : GetPlayable(team, firstTime)));
    }

    static IEnumerator<Wait> Steps(Timeline? director)
    {
        if (director is null)
            yield break;

        director.Play();
        while (director.Playing)
            yield return Wait.Frame;
    }
}
