namespace Zarvel.Game.Competition;

// SHELL(figures)
public class PlayerPreviewRequest;
