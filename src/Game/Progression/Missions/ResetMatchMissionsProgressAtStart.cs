namespace Zarvel.Game.Progression;

/// <summary>Lets the missions that must be done within one match begin with each match, also with the next game of the same scene.</summary>
public sealed class ResetMatchMissionsProgressAtStart(IMissionManager missionManager) : BusService
{
    public override void Initialize()
    {
        base.Initialize();
        missionManager.ResetMatchMissionsProgress();
    }

    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e)
    {
        if (e.BeginsGame)
            missionManager.ResetMatchMissionsProgress();
    }
}
