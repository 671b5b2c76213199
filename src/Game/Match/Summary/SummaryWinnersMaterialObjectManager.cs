namespace Zarvel.Game.Match;

/// <summary>Marks the podium's things that stand on the winners' side.</summary>
public sealed class SummaryWinnersMaterialObjectManager : Component;
