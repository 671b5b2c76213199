namespace Zarvel.Game.Competition;

/// <summary>What the list tells of one tournament.</summary>
public readonly record struct TournamentDetailsInfo(
    string TournamentName, int BestPlayersCount, Tournament Tournament, TournamentPrizeBundle? Prizes);

/// <summary>A tournament's name, price and dates, and what is left of it.</summary>
public sealed class UITournamentDetails : Component
{
    public required Label _tournamentName;
    public required Label _ticketCount;
    public required Label _durationDates;
    public required Label _durationDays;
    public required UICountdownTimer _timeLeft;

    public void SetInfo(TournamentDetailsInfo info)
    {
        var (start, end) = (info.Tournament.StartDateUtc, info.Tournament.EndDateUtc);
        _tournamentName.Text = info.TournamentName.Replace(' ', '\n');
        _ticketCount.Set(info.Tournament.TicketsRequiredAmount);
        _durationDates.Text = $"{start.ToLocalTime():dd.MM}-{end.ToLocalTime():dd.MM}";
        _durationDays.Set((end.Date - start.Date).Days);
        _timeLeft.SetEndTime(end);
    }
}
