namespace Zarvel.Game.Network;

/// <summary>The one match that the stand-ins know. Each seat is handed out once, and again only by a backfill ticket.</summary>
public sealed class LocalMatch
{
    public const string Id = "local-match";
    public const string Waiting = "WaitingForMatch";

    readonly List<string> _members = [];
    int _admitted;

    public MatchResult Server { get; set; } = At(GameLauncher.DefaultPort);

    public int Seats { get; init; } = 8;

    public IReadOnlyList<string> Members => _members;

    /// <summary>The server's latest ticket, as the backend words its status; none before the first.</summary>
    public string? BackfillStatus { get; set; }

    /// <summary>How many have come in by a backfill ticket.</summary>
    public int Backfills => Math.Max(_admitted - Seats, 0);

    public static MatchResult At(int port) => new(GameLauncher.LocalAddress, [new("game", (ushort)port, "UDP")]);

    public bool Admit(string playerId)
    {
        if (_members.Contains(playerId))
            return true;

        if (_admitted >= Seats)
        {
            if (BackfillStatus != Waiting || _members.Count >= Seats)
                return false;
            BackfillStatus = PlayFabMatchmaking.TicketStateMatched;
        }

        _admitted++;
        _members.Add(playerId);
        return true;
    }

    public void Release(string playerId) => _members.Remove(playerId);
}
