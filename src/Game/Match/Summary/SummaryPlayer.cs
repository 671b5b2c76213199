namespace Zarvel.Game.Match;

// SHELL(figures)
public class SummaryPlayer;
