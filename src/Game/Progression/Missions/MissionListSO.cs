namespace Zarvel.Game.Progression;

/// <summary>The missions in the order in which they are handed out: the predefined ones once, then the pool for ever.</summary>
public sealed record MissionListSO(IReadOnlyList<Mission> PredefinedMissions, IReadOnlyList<Mission> Missions)
{
    public int PredefinedMissionsCount => PredefinedMissions.Count;

    public Mission GetPredefinedMission(int index) => PredefinedMissions[index];

    /// <summary>The mission that follows so many others; none when the pool is needed and empty.</summary>
    public Mission? After(int count) =>
        count < PredefinedMissionsCount ? GetPredefinedMission(count) : Missions.Count > 0 ? Missions[count % Missions.Count] : null;
}
