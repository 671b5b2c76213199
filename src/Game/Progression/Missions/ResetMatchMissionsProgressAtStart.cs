namespace Zarvel.Game.Progression;

/// <summary>Lets the missions that must be done within one match begin with each match.</summary>
public sealed class ResetMatchMissionsProgressAtStart(IMissionManager missionManager) : IInitialize
{
    public void Initialize() => missionManager.ResetMatchMissionsProgress();
}
