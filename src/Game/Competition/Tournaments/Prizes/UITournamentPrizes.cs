namespace Zarvel.Game.Competition;

/// <summary>Lists a tournament's prizes in the widget that it sits on.</summary>
public sealed class UITournamentPrizes : Component
{
    public required Template<UITournamentPrizeDetails> _tournamentPrizeTemplate;

    [Inject] Context _instantiator = null!;

    public void SetPrizes(TournamentPrizeBundle? bundle)
    {
        foreach (var prize in bundle?.Prizes ?? [])
            _instantiator.Create(_tournamentPrizeTemplate, SceneObject).SetData(prize);
    }
}

/// <summary>A tournament's prizes, and the time left to win them.</summary>
public sealed class UITournamentPrizeInfo : Component
{
    public required UITournamentPrizes _prizes;
    public required UICountdownTimer _timer;

    public void SetData(TournamentPrizeBundle? prizeBundle, DateTime endDateUtc)
    {
        _prizes.SetPrizes(prizeBundle);
        _timer.SetEndTime(endDateUtc);
    }
}
