namespace Zarvel.Game.Match;

/// <summary>The kind of a match, by which bots choose their behaviour.</summary>
public enum GameModeType { None, YardModePoints, YardModeBall }
