namespace Zarvel.Testing;

/// <summary>Data that stretches the screens. A screen without a row here is shown as it opens; one with several, once for each.</summary>
public static class ScreenSamples
{
    public const string LongestName = "Wolfram the Third of Saltcrane";

    public static IReadOnlyList<ScreenSample> All { get; } =
    [
        .. CompetitionSamples.All,
        new(ConfirmationActivity.Path)
        {
            Fill = screen => screen.Need<ConfirmationActivity>().Set(
                "Leave the match", "Your team plays on without you, and what you have earned so far is kept. Are you sure?",
                "Stay", null, "Leave", null, allowBack: true, null),
        },
        .. RewardSamples.All,
        .. UnderBothSchemes(ActivityNames.InputSettings),
        .. UnderBothSchemes(MatchMenuActivity.Path),
        new(TicketRewardActivity.Path) { Fill = screen => screen.Need<TicketRewardActivity>().SetTicketsToClaim(999) },
        new(MatchmakingActivity.Path) { Fill = SearchInVain },
        new(MatchHistoryActivity.Path) { Prepare = game => game.Get<IMatchHistory>().AddMatchResults(3, 1) },
        new(ChangeNameActivity.Path) { Fill = screen => screen.Need<TextInput>(In.Children).Value = LongestName },
        new(PerkStoreActivity.Path, "poor"),
        new(PerkStoreActivity.Path) { Prepare = _ => UserRepresentation.Instance.UpdateFame(4_800) },
    ];

    static void SearchInVain(SceneObject screen)
    {
        var search = screen.Need<MatchmakingActivity>();
        search.Set(new TournamentMetadata { TournamentType = TournamentType.LeagueEliminations });
        search.RunNextFrame(() => Scenes.Find<LocalMatchmaking>()!.StopRoutines());
    }

    static ScreenSample[] UnderBothSchemes(string path) =>
    [
        new(path, "touch") { Prepare = _ => NavigationManager.ChangeNavigationType(NavigationType.Buttonless) },
        new(path, "keys") { Prepare = _ => NavigationManager.ChangeNavigationType(NavigationType.Physical) },
    ];
}

/// <summary>One showing of a screen.</summary>
/// <param name="Variant">Tells several showings of one screen apart, such as "full" and "empty".</param>
public sealed record ScreenSample(string Path, string? Variant = null)
{
    /// <summary>Runs before the screen is made. What it changes stays for the screens after it.</summary>
    public Action<TestGame>? Prepare { get; init; }

    /// <summary>Gets the screen's root right after it has been opened, as its opener would.</summary>
    public Action<SceneObject>? Fill { get; init; }

    /// <summary>How long its entrance takes.</summary>
    public float Seconds { get; init; } = 1;
}
