namespace Zarvel.Game.Player;

/// <summary>A bot's corner snapping, which runs on the server.</summary>
public sealed class BotCoverCornerSnapping : PlayerCoverCornerSnapping
{
    protected override bool SteeredByServer => true;
}
