namespace Zarvel.Game.Competition;

/// <summary>A league whose rivals are simulated.</summary>
public interface ILeagueSimulation
{
    void FinishLeague();
}
