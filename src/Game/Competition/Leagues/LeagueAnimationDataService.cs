namespace Zarvel.Game.Competition;

/// <summary>The holder of the league screens' animation data. The app has one, and the base room its own.</summary>
public sealed class LeagueAnimationDataService;
