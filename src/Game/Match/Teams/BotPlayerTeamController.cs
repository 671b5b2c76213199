namespace Zarvel.Game.Match;

// SHELL(lead)
public class BotPlayerTeamController : PlayerTeamController;
