namespace Zarvel.Game.Progression;

/// <summary>Not built yet: the player's three mission slots. Nothing implements it.</summary>
public interface IMissionManager
{
    /// <summary>The mission, and its progress before.</summary>
    event Action<ActiveMission, int>? OnMissionProgress;

    IReadOnlyList<ActiveMission?>? GetActiveMissions();

    ActiveMission? GetActiveMission(int slotId);
}
