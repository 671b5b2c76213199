namespace Zarvel.Game.Competition;

/// <summary>The details of a tournament row.</summary>
public sealed class UIPlayerTournamentRankingDetails : UIRankingDetails
{
    public required Label _timeLeftText;
    public required string _dayEndsText, _cupEndsText;
    public required Label _cupPlaceText;
    public required Label _tournamentDayText;
    public required Label _matchesText;
    public required Graphic _cupImage;
    public required Colour _goldCup;
    public required Colour _silverCup;

    public UIPlayerTournamentRankingDetails() => _myPlayerNameColor = new(1, 235 / 255f, 4 / 255f, 1);

    public void Set(LeagueEliminations tournament, PlayerRankingData playerRankingData, bool myPlayer)
    {
        SetRow(playerRankingData, Names.GetTournament(tournament.LeagueType), myPlayer);
        SetDayTime(tournament);
        SetTournamnetDayNumber(tournament.GetCurrentDay());
        SetMatchNumberText(tournament);
        SetCup(playerRankingData.Ranking.Rank);
    }

    /// <summary>After the last day's midnight only the cup's own end is left.</summary>
    public void SetDayTime(Tournament tournament)
    {
        var isDayOn = tournament.GetCurrentDay() is not null;
        _timeLeftText.Text = isDayOn ? _dayEndsText : _cupEndsText;
        _countdownTimer.SetEndTime(isDayOn ? Tournament.EndOfToday : tournament.EndDateUtc);
    }

    public void SetTournamnetDayNumber(TournamentDay? day) =>
        _tournamentDayText.Text = day is null ? "" : $"Day <color=yellow>{day.DayIndex + 1}</color>/4";

    public void SetMatchNumberText(LeagueEliminations tournament) => _matchesText.Text =
        tournament.GetCurrentDay() is { } day ? $"Match <color=yellow>{day.SpentMatches}</color>/{day.MaxMatchesPerDay}" : "";

    public void SetCup(int rank)
    {
        _cupImage.Colour = rank == 1 ? _goldCup : rank == 2 ? _silverCup : Colour.White;
        _cupPlaceText.Text = rank >= 3 ? StringFormat.FormatWithCommas(rank) : "";
    }
}
