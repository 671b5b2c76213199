namespace Zarvel.Game.Competition;

/// <summary>For whoever tunes the curves: where given numbers of matches would put the player.</summary>
public sealed class TournamentTester : Component
{
    public Curve GwarantowanaPozycjaCurve = Curve.Empty;
    public Curve OffsetPozycjaCurve = Curve.Empty;
    public int EndTournamentPosition = 1;
    public int Players = 1;
    public int CurrentPlayerMatches = 1;
    public int AllMatches = 1;
    public int BotPlayerMatches = 1;

    /// <summary>The rivals ahead of a player who keeps up with them.</summary>
    public int MiejsceIdealne => Players - GetIdealPosition(CurrentPlayerMatches, AllMatches);

    public int CurrentPosition => TournamentSimulationManager.RozkminMiejsceOnCurves(
        Players, CurrentPlayerMatches, BotPlayerMatches, AllMatches, EndTournamentPosition, GwarantowanaPozycjaCurve, OffsetPozycjaCurve);

    public int GetIdealPosition(int matches, int allMatches) =>
        TournamentSimulationManager.PlacesEarned(Players - EndTournamentPosition, matches, allMatches, GwarantowanaPozycjaCurve);

    /// <summary>The place after a match.</summary>
    public readonly record struct LeaguePositions(int Match, int Position);
}
