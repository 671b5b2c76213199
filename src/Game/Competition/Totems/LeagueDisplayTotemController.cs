/*
 * Switches the scene objects of one league on and off as LeagueDisplayManager tells it. Tiers and
 * rewards are passed to ShowOne by their enum number, so the objects must be listed in the order
 * of the enum members. Each LeagueTotem in turn shows its own trophy and whether the trophy's
 * stand is unlocked.
 */
using static Zarvel.Game.Competition.LeagueDisplayManager;

namespace Zarvel.Game.Competition;

/// <summary>One league's three totems, with its reward markers, its tiers' names and their timelines.</summary>
public sealed class LeagueDisplayTotemController : Component
{
    public required LeagueTotem[] _totems;
    public required SceneObject _tier1Timeline;
    public required SceneObject _tier2Timeline;
    public required SceneObject _tier3Timeline;
    public required SceneObject _bronzeReward;
    public required SceneObject _silverReward;
    public required SceneObject _goldReward;
    public required SceneObject _tier1Name;
    public required SceneObject _tier2Name;
    public required SceneObject _tier3Name;

    public void SetTimeLine(Tier tierTimeline) => ShowOne((int)tierTimeline, _tier1Timeline, _tier2Timeline, _tier3Timeline);

    public void SetTotemDisplay(int totemIndex, View totemView, View trophyView)
    {
        // Only Unlocked shows the totem or opens the trophy; None counts as Locked.
        _totems[totemIndex].SceneObject.Active = totemView == View.Unlocked;
        _totems[totemIndex].SetTrophyMainView(trophyView == View.Unlocked);
    }

    public void SetTrophy(int totemIndex, Reward reward) => _totems[totemIndex].SetTrophy(reward);

    /// <summary>
    /// Gold is 1, Silver 2 and Bronze 3, which is also the place: a Reward cast from place 4 shows
    /// none.
    /// </summary>
    public void SetRewardDisplay(Reward reward) => ShowOne((int)reward, _goldReward, _silverReward, _bronzeReward);

    public void SetNameDisplay(Tier tier) => ShowOne((int)tier, _tier1Name, _tier2Name, _tier3Name);

    /// <summary>
    /// Leaves the chosen trophies, the reward marker and the name as they are.
    /// </summary>
    public void HideTotems()
    {
        for (var i = 0; i < _totems.Length; i++)
            SetTotemDisplay(i, View.Locked, View.Locked);
    }

    /// <param name="number">Counted from 1; any other shows none.</param>
    internal static void ShowOne(int number, params ReadOnlySpan<SceneObject> choices)
    {
        // Each object is written, so the last choice goes out as the next comes on: 2 of three
        // gives off, on, off.
        for (var i = 0; i < choices.Length; i++)
            choices[i].Active = number == i + 1;
    }
}

/// <summary>The totem of one table, and before it the trophy for the place with which the player left that.</summary>
public sealed class LeagueTotem : Component
{
    public required SceneObject _bronze;
    public required SceneObject _silver;
    public required SceneObject _gold;
    public required SceneObject _trophiesUnlocked;
    public required SceneObject _trophiesLocked;

    public void SetTrophyMainView(bool unlocked) => (_trophiesUnlocked.Active, _trophiesLocked.Active) = (unlocked, !unlocked);

    public void SetTrophy(Reward reward) => LeagueDisplayTotemController.ShowOne((int)reward, _gold, _silver, _bronze);
}
