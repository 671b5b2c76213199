namespace Zarvel.Game.Competition;

// What the totems show, worked out from the league history.
public sealed partial class LeagueDisplayManager
{
    const int TotemsInALeague = 3;

    public enum Tier { None, Tier1, Tier2, Tier3 }

    public enum View { None, Unlocked, Locked }

    /// <summary>A finished place stands for its reward; a worse one than third has none.</summary>
    public enum Reward { None, Gold, Silver, Bronze }

    /// <summary>Fills one league's totems entry by entry, each at the index of its own table.</summary>
    public static void SetUpLeagueDisplay(List<LeagueHistory> history, LeagueDisplayTotemController display)
    {
        display.HideTotems();
        foreach (var entry in history.Where(entry => entry.SubLeagueIndex is >= 0 and < TotemsInALeague))
            SetUpLeagueDisplay(entry, display);
    }

    /// <summary>Shows the totem of one table, and leaves the others as they are.</summary>
    public static void SetUpLeagueDisplay(LeagueHistory entry, LeagueDisplayTotemController display)
    {
        var view = TotemView.Of(entry);
        display.SetTotemDisplay(entry.SubLeagueIndex, view.Totem_View, view.Totem_TrophyView);
        display.SetTrophy(entry.SubLeagueIndex, view.Totem_Reward);
        display.SetNameDisplay((Tier)(entry.SubLeagueIndex + 1));
    }

    static LeagueTotemView PrepareView(IEnumerable<LeagueHistory> history)
    {
        TotemView[] entered = [.. history.Take(TotemsInALeague).Select(TotemView.Of)];
        return new([.. entered, .. new TotemView[TotemsInALeague - entered.Length]], Reward.None, (Tier)entered.Length, entered.Length > 0);
    }

    /// <summary>The league just before the move: the new totem is still to grow, and the old one's trophy to be unlocked.</summary>
    AnimationView PrepareAnimationView(List<LeagueHistory> history, LeagueHistory? previous, LeagueHistory next)
    {
        var (view, index) = (PrepareView(history), Math.Clamp(next.SubLeagueIndex, 0, TotemsInALeague - 1));
        if (previous is not null && index > 0)
        {
            view.TotemViews[index - 1] = view.TotemViews[index - 1] with { Totem_View = View.Unlocked, Totem_TrophyView = View.Locked };
            view = view with { Reward = (Reward)previous.Place };
        }

        view.TotemViews[index] = new(View.Locked, View.Locked, Reward.None);
        return new(_mainTimeLineController, Timelines, _league_1, view, SubtimeLineIndex: 0, (Tier)index);
    }

    static void SetView(LeagueTotemView view, LeagueDisplayTotemController display)
    {
        foreach (var (i, totem) in view.TotemViews.Index())
        {
            display.SetTotemDisplay(i, totem.Totem_View, totem.Totem_TrophyView);
            display.SetTrophy(i, totem.Totem_Reward);
        }

        display.SetRewardDisplay(view.Reward);
        display.SetNameDisplay(view.NameTier);
    }

    /// <summary>One totem: whether it stands, whether its trophy's stand is unlocked, and the trophy.</summary>
    public readonly record struct TotemView(View Totem_View, View Totem_TrophyView, Reward Totem_Reward)
    {
        public static TotemView Of(LeagueHistory entry) =>
            new(View.Unlocked, entry.Place < 1 ? View.Locked : View.Unlocked, (Reward)entry.Place);
    }

    /// <summary>One league's totems, lowest table first, with its reward marker and the name of its highest tier.</summary>
    public readonly record struct LeagueTotemView(TotemView[] TotemViews, Reward Reward, Tier NameTier, bool Active)
    {
        public static LeagueTotemView DefaultView =>
            new([.. Enumerable.Repeat(new TotemView(View.Locked, View.None, Reward.None), TotemsInALeague)],
                Reward.None, Tier.Tier1, false);
    }

    /// <summary>An animation: its films, on which totems it plays, how they look at its start, and its timelines; -1 is none.</summary>
    public sealed record AnimationView(
        LeagueDisplayTimeLineController MainTimeLineController,
        LeagueTimelineController TimeLineController,
        LeagueDisplayTotemController LeagueDisplay,
        LeagueTotemView TotemView,
        int SubtimeLineIndex,
        Tier TierTimeLine);
}
