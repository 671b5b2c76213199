namespace Zarvel.Game.Match;

/// <summary>The gates of a zone, on the side of team 1's end and on that of team 2's.</summary>
public sealed record ZoneGates(IReadOnlyList<TerritoryGate> GatesTeam1, IReadOnlyList<TerritoryGate> GatesTeam2)
{
    public static ZoneGates None { get; } = new([], []);

    public void SetOwners(Ownership team1Side, Ownership team2Side)
    {
        ServerSetGateOwnership(GatesTeam1, team1Side);
        ServerSetGateOwnership(GatesTeam2, team2Side);
    }

    public void Lock(bool locked)
    {
        foreach (var gate in GatesTeam1.Concat(GatesTeam2))
            gate.UpdateCloseStatus(locked);
    }

    public void UpdateVisuals()
    {
        foreach (var gate in GatesTeam1.Concat(GatesTeam2))
            gate.UpdateVisuals();
    }

    static void ServerSetGateOwnership(IReadOnlyList<TerritoryGate> gates, Ownership ownership)
    {
        foreach (var gate in gates)
            gate.ServerUpdateOwnership(ownership);
    }
}
