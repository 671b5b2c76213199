namespace Zarvel.Game.Player;

/// <summary>Not built yet: colours the face of a cover that a slide would lead to.</summary>
public abstract class CoverHighlighter : Component;
