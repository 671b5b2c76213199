namespace Zarvel.Game.Match;

/// <summary>What a connection owns while a server shows the summary: only its user's identity.</summary>
public sealed class SummaryPlayer : NetworkComponent
{
    protected override void OnStartServer() => SceneObject.Need<PlayerRuntimeIdentity>().RefreshUserIdentity();
}
