using System.Text;

namespace Zarvel.Game.Competition;

/// <summary>The record of the last match, which the summary shows.</summary>
public sealed class MatchData
{
    [Inject] FakeUserGenerator _fakeUserGenerator = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    List<PlayerMatchStats>? _matchUserData;

    /// <summary>The match's end as a file time.</summary>
    public long MatchDateUTC;
    public int TeamBlueScore;
    public int TeamRedScore;
    public int WinnerTeamId;

    /// <summary>The players; before the first match a made-up eight, so that the summary can be opened alone.</summary>
    public IReadOnlyList<PlayerMatchStats> MatchUserData => _matchUserData ??= CreatePlaceholders();

    /// <summary>A record without players, which unlike a new one needs no services.</summary>
    public static MatchData Empty() => new() { _matchUserData = [] };

    public void UpdateData(IEnumerable<PlayerMatchStats> data, int teamBlueScore, int teamRedScore, int winnerTeamId, long matchDateUTC)
    {
        _matchUserData = [.. data];
        TeamBlueScore = teamBlueScore;
        TeamRedScore = teamRedScore;
        WinnerTeamId = winnerTeamId;
        MatchDateUTC = matchDateUTC;
    }

    /// <summary>The player's entry; all zeros and without a user when he did not play.</summary>
    public PlayerMatchStats GetUserData(string? userId) => MatchUserData.FirstOrDefault(entry => entry.User.Id == userId);

    /// <summary>The player's entry as a ranking row, or none when he did not play.</summary>
    public PlayerRankingData? GetRankingData(string? userId) => AsRow(GetUserData(userId));

    public PlayerRankingData? GetBestPlayerInTeam(int teamId, string? omitPlayerId) =>
        Best(MatchUserData.Where(entry => entry.TeamId == teamId), omitPlayerId);

    public PlayerRankingData? GetBestPlayer(string? omitPlayerId) => Best(MatchUserData, omitPlayerId);

    public override string ToString()
    {
        var text = new StringBuilder()
            .Append($"MatchDateUTC : {MatchDateUTC} \n")
            .Append($"TeamBlueScore : {TeamBlueScore} \n")
            .Append($"TeamRedScore : {TeamRedScore} \n")
            .Append($"WinnerTeamId : {WinnerTeamId} \n")
            .Append($"WinnerTeamId : {WinnerTeamId} \n");
        foreach (var entry in _matchUserData ?? [])
            text.Append($"{entry.User.UserName} : {entry.Stats} \n");
        return text.ToString();
    }

    static PlayerRankingData? Best(IEnumerable<PlayerMatchStats> entries, string? omitPlayerId) =>
        AsRow(entries.Where(entry => entry.User.Id != omitPlayerId).OrderByDescending(entry => entry.Stats.Fame).FirstOrDefault());

    static PlayerRankingData? AsRow(PlayerMatchStats entry) =>
        entry.User is null ? null : new() { User = entry.User, Ranking = { Rank = entry.Position, Stats = entry.Stats } };

    List<PlayerMatchStats> CreatePlaceholders()
    {
        (TeamBlueScore, TeamRedScore, WinnerTeamId) = (1, 0, 1);
        return
        [
            new(_userRepresentation.User, TeamId: 1, Position: 1, MVP: true, default),
            .. Enumerable.Range(0, 3).Select(i => Fake(i, teamId: 1, position: i + 1)),
            .. Enumerable.Range(0, 4).Select(i => Fake(10 + i, teamId: 2, position: i)),
        ];

        PlayerMatchStats Fake(int number, int teamId, int position) =>
            new(_fakeUserGenerator.GenerateFakeUser($"Fake{number}"), teamId, position, MVP: false, default);
    }
}
