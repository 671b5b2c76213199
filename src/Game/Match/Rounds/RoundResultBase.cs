namespace Zarvel.Game.Match;

// SHELL(lead)
public class RoundResultBase;
