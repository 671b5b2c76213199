using System.Diagnostics.CodeAnalysis;

namespace Zarvel.Game.Competition;

/// <summary>The menus' view of the player's league: where he stands, and one notice whenever that may have changed.</summary>
public sealed class LeagueManager(ILeagueProvider leagueProvider, UserRankUpTracker rankUpTracker, UserRepresentation userRepresentation)
    : IInitialize, IDisposable
{
    bool _initializedData;

    public event Action? OnChanged;

    public UserLeague? UserLeagueData { get; private set; }

    [MemberNotNullWhen(true, nameof(UserLeagueData))]
    public bool IsSet => UserLeagueData is not null;

    /// <summary>The player's own row, or none while the league is not known.</summary>
    public PlayerRankingData? UserRow => UserLeagueData?.CurrentSubLeague.GetPlayerRankingData(userRepresentation.User.Id);

    public void Initialize()
    {
        leagueProvider.AddListener(OnLeagueUpdated);
        OnLeagueUpdated();
    }

    public void Dispose() => leagueProvider.RemoveListener(OnLeagueUpdated);

    public void ForceUpdate() => OnLeagueUpdated();

    void OnLeagueUpdated()
    {
        UserLeagueData = leagueProvider.GetUserLeague();
        if (!IsSet)
            return;

        if (!_initializedData && rankUpTracker.LastPlayerRankingData is null && UserRow is { } row)
        {
            rankUpTracker.SetLastKnownLeague(UserLeagueData.CurrentLeague.LeagueType, UserLeagueData.UserSubLeagueIndex);
            rankUpTracker.SetLastKnownPlayerRank(row);
        }

        _initializedData = true;
        OnChanged?.Invoke();
    }
}
