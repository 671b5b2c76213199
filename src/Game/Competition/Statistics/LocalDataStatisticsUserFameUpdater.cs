/*
 * Copies the Fame stored in the statistics table for the current user into UserRepresentation each
 * time the table announces a change, from Initialize until Dispose.
 */
namespace Zarvel.Game.Competition;

/// <summary>Keeps the user's fame equal to that of his statistics.</summary>
public sealed class LocalDataStatisticsUserFameUpdater(LocalDataStatisticsUpdater statistics, UserRepresentation userRepresentation)
    : IInitialize, IDisposable
{
    public void Initialize() => statistics.OnStatsUpdatedEvent += CopyFame;

    public void Dispose() => statistics.OnStatsUpdatedEvent -= CopyFame;

    void CopyFame()
    {
        if (!userRepresentation.IsSet)
            return;

        var fame = statistics.GetStats(userRepresentation.User.Id).Fame;
        // An unchanged fame is not passed on.
        if (fame != userRepresentation.User.Fame)
            userRepresentation.UpdateFame(fame);
    }
}
