namespace Zarvel.Game.Match;

// SHELL(draw)
public class YardPointer;
