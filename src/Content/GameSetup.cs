namespace Zarvel.Content;

// SHELL(lead)
public static class GameSetup;
