/*
 * Copies the user's league position into a name and a progress display, at start and whenever the
 * league manager reports a change.
 */
namespace Zarvel.Game.Menus;

/// <summary>The player's own league and sub-league, whichever row the ranking shows.</summary>
public sealed class UILeagueBadge : Component
{
    public required Label _leagueNameText;
    public required UIImageListProgress _progress;

    [Inject] LeagueManager _leagueManager = null!;
    [Inject] LeagueAndTournamentNamesSO _names = null!;

    protected override void OnStarted()
    {
        _leagueManager.OnChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => _leagueManager.OnChanged -= Refresh;

    void Refresh()
    {
        // Without league data both displays stay as they are.
        if (_leagueManager.UserLeagueData is not { } position)
            return;

        _leagueNameText.Text = _names.Get(position.CurrentLeague.LeagueType);
        // The index counts from 0, so index 2 is passed as 3.
        _progress.SetProgress(position.UserSubLeagueIndex + 1);
    }
}
