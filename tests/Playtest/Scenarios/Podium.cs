namespace Zarvel.Playtest;

/// <summary>
/// Saves pictures of the screens on which heroes are the stars: their selection, and the summary of a won and a lost match.
/// </summary>
sealed class Podium : Scenario
{
    public override string Name => "podium";

    public override string Summary => "pictures of the hero selection and of the summary";

    public override void Play(Trial trial)
    {
        var plan = new MatchPlan { Settings = TestMatch.Quick with { WarmUpTime = 20 } };
        using var match = new TestMatch(plan, trial.Seed, trial.WatchInWindow);
        using var window = trial.OpenWindow(match.App, "High");
        match.RunUntil(() => Scenes.Find<CharacterSelectionActivity>() is not null);
        match.Run(1);
        Save("selection");

        match.Get<NewNetworkManager>().Stop();
        match.Run(2);
        match.ShowSummary(localTeam: 1, winner: 1);
        match.Run(3);
        Save("victory");

        match.ShowSummary(localTeam: 2, winner: 1);
        match.Run(2);
        Save("defeat-winners");

        Post(new ShowOppositeTeamEvent());
        match.Run(2);
        Save("defeat");

        void Save(string name)
        {
            window.Show(trial.PicturePath($"podium-{name}"));
            Trial.Progress(trial.PicturePath($"podium-{name}"));
        }
    }
}
