namespace Zarvel.Game.Player;

/// <summary>A spectator changes no outline: he sees those of the side that the view is set to.</summary>
public sealed class SpectatorOutlinesController : NetworkAuthorityComponent;
