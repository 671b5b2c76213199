namespace Zarvel.Playtest;

/// <summary>One day of a career, which is one run of the program: what errands work with.</summary>
sealed class CareerDay(int number, TestProgram game, Trial trial, Books books, IReadOnlyList<Errand> errands)
{
    const float MostSecondsToTheMenu = 300;

    /// <summary>Something else may come up right after a screen has closed, so the menu must stay free for so long.</summary>
    const float CalmSeconds = 0.6f;

    /// <summary>How long a screen that no errand knows is looked at.</summary>
    const float PatienceSeconds = 8;

    static readonly int[] PaceDays = [1, 3, 7, 14];

    /// <summary>From 1.</summary>
    public int Number => number;

    public TestProgram Game => game;

    public Trial Trial => trial;

    public Books Books => books;

    /// <summary>The screen on top, if it is of this kind.</summary>
    public T? Top<T>() where T : class => Scenes.Find<ActivityManager>()?.GetTop()?.Get<T>();

    /// <summary>Lets the errands answer what comes up, and leaves anything else by Escape, until the menu is usable.</summary>
    public void ReachMenu() => AnswerUntil(() => game.MenuIsUsable);

    public void AnswerUntil(Func<bool> arrived)
    {
        var (start, calmSince, stuckSince) = (Time.RealNow, Time.RealNow, Time.RealNow);
        for (; Time.RealNow < calmSince + CalmSeconds; game.Run(0.2f))
        {
            if (Time.RealNow > start + MostSecondsToTheMenu)
                throw new TimeoutException($"Day {number}: no way to the menu from {Scenes.Active.Path}, {Top<Activity>()?.SceneObject}.");

            if (errands.Any(errand => errand.Answer(this)))
                calmSince = stuckSince = Time.RealNow;
            else if (arrived())
                stuckSince = Time.RealNow;
            else
                calmSince = Time.RealNow;

            if (Time.RealNow < stuckSince + PatienceSeconds)
                continue;

            Trial.Progress($"  Escape from {Top<Activity>()?.SceneObject.Name ?? Scenes.Active.Path}");
            game.Tap("Escape");
            stuckSince = Time.RealNow;
        }
    }

    /// <summary>Ends the career at the first difference, since every later sum would repeat it.</summary>
    public void CheckBooks(string after)
    {
        if (books.Differences(game).ToArray() is [_, ..] differences)
            throw new InvalidOperationException($"Day {number}, after {after}: the player has {string.Join("; ", differences)}.");
    }

    /// <summary>Sets a figure, and expects it within a factor of two of what an average player has after days 1, 3, 7 and 14.</summary>
    public void Pace(string figure, int value, params double[] planned)
    {
        trial.Figure(figure, value);
        if (Array.IndexOf(PaceDays, number) is var row and >= 0)
            trial.Expect(value >= planned[row] / 2 && value <= planned[row] * 2, $"{figure} near {planned[row]} on day {number}: {value}");
    }

    /// <summary>Every other time, as the average player does. Tells whether he has seen it to its end.</summary>
    public bool MaybeWatchAd()
    {
        if (TestProgram.Reachable("WatchAd") is not { } offer || App.Current.Random.Range(0, 2) == 0)
            return false;

        game.RunUntil(() => game.Get<RewardedAdManager>().Loaded);
        game.Click(offer);
        game.RunUntil(() => Top<RewardedAdMockActivity>() is not null);
        game.RunUntil(() => Top<RewardedAdMockActivity>() is null);
        return true;
    }
}
