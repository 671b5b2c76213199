namespace Zarvel.Game.Core;

// SHELL(lead)
public static class ZarvelEventBus;
