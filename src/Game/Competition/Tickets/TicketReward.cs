namespace Zarvel.Game.Competition;

/// <summary>The tickets that a place wins, beside its cup.</summary>
public sealed class TicketReward : Component
{
    public required Widget _gold;
    public required Widget _silver;
    public required Widget _bronze;
    public required Label _tickets;

    public void SetTickets(int count) => _tickets.Set(count);

    public void SetCup(int place) => (_gold.Active, _silver.Active, _bronze.Active) = (place == 1, place == 2, place == 3);
}
