namespace Zarvel.Game.Competition;

/// <summary>Asks for the room of a ranking entry, and says whether that entry is the local user's.</summary>
public sealed record PlayerPreviewRequest(string SceneName, bool IsLocalPlayer);
