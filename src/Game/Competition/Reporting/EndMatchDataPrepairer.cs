namespace Zarvel.Game.Competition;

/// <summary>The match scene's handle on the ledgers from which the end of the match is written up.</summary>
public sealed class EndMatchDataPrepairer : BusComponent
{
    [Inject] KillSystemManager _killSystemManager = null!;

    public KillSystemManager KillSystemManager => _killSystemManager;
}
