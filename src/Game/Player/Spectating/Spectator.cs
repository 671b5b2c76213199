namespace Zarvel.Game.Player;

/// <summary>The player object of somebody who watches a match without a team.</summary>
public class Spectator : NetworkComponent
{
    protected override void OnStartAuthority() => Post(new LocalPlayerSetAsSpectatorEvent());
}
