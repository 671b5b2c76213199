namespace Zarvel.Game.Progression;

/// <summary>What one card of the blueprint reveal shows.</summary>
/// <param name="IdName">The item whose points these are.</param>
public sealed record UICardViewData(string IdName, string Name, Sprite? CardSprite, int CurrentPoints, int AddedPoints, int RequiredPoints)
{
    public bool Owned { get; init; }
    public bool ReadyToClaim { get; init; }

    /// <summary>Lets each later card of an item begin where the ones before it end, and turns the order round for a stack.</summary>
    public static List<UICardViewData> Stacked(IEnumerable<UICardViewData> cards)
    {
        Dictionary<string, int> totals = [];
        List<UICardViewData> stacked = [];
        foreach (var card in cards)
        {
            var isLater = totals.TryGetValue(card.IdName, out var total);
            stacked.Insert(0, isLater ? card with { CurrentPoints = Math.Min(total, card.RequiredPoints) } : card);
            totals[card.IdName] = (isLater ? total : card.CurrentPoints) + card.AddedPoints;
        }

        return stacked;
    }
}
