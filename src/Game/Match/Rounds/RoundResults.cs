/*
 * Packs round results into a flat byte array and rebuilds them, keeping the pillar counts of the
 * two modes that have them. NumbersOf and ResultOf are mirror images: a change to the order or
 * number of fields in one needs the same in the other and in NumbersARound.
 */
using System.Buffers.Binary;

namespace Zarvel.Game.Match;

/// <summary>A match's round results as they travel to the clients: six 32-bit numbers a round, of which the first is its kind.</summary>
public static class RoundResults
{
    const int NumbersARound = 6;
    const int BytesARound = NumbersARound * sizeof(int);
    const int MostRounds = 256;

    /// <summary>
    /// These values are what is sent, so reordering them changes the meaning of the bytes.
    /// </summary>
    enum Kind { Plain, Territory, Domination }

    public static byte[] SerializeResults(IReadOnlyList<RoundResultBase> results)
    {
        var bytes = new byte[results.Count * BytesARound];
        // The index runs on across rounds: the second round's kind is number 6 and lands at byte
        // 24.
        foreach (var (index, number) in results.SelectMany(NumbersOf).Index())
            BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(index * sizeof(int)), number);
        return bytes;
    }

    /// <summary>No results where the bytes are not a list of them.</summary>
    public static IReadOnlyList<RoundResultBase> DeserializeResults(byte[]? bytes)
    {
        // Checked before anything is read: 48 bytes are two rounds, 50 are refused, and more than
        // 6144 are too many.
        if (bytes is null || bytes.Length % BytesARound != 0 || bytes.Length > MostRounds * BytesARound)
            return [];
        var numbers = bytes.Chunk(sizeof(int)).Select(number => BinaryPrimitives.ReadInt32LittleEndian(number));
        return [.. numbers.Chunk(NumbersARound).Select(ResultOf)];
    }

    static int[] NumbersOf(RoundResultBase result)
    {
        var (kind, team1Pillars, team2Pillars) = result switch
        {
            TerritoryRoundResult territory => (Kind.Territory, territory.Team1Pillars, territory.Team2Pillars),
            DominationRoundResult domination => (Kind.Domination, domination.Team1Pillars, domination.Team2Pillars),
            _ => (Kind.Plain, 0, 0),
        };
        // A plain result sends two zeros for the pillars, which keeps all rounds equally long.
        return [(int)kind, result.WinnerTeamId, result.ScoreTeam1, result.ScoreTeam2, team1Pillars, team2Pillars];
    }

    /// <summary>
    /// An unknown kind becomes a plain result, without its last two numbers.
    /// </summary>
    static RoundResultBase ResultOf(int[] numbers) => (Kind)numbers[0] switch
    {
        Kind.Territory => new TerritoryRoundResult(numbers[1], numbers[2], numbers[3], numbers[4], numbers[5]),
        Kind.Domination => new DominationRoundResult(numbers[1], numbers[2], numbers[3], numbers[4], numbers[5]),
        _ => new RoundResultBase(numbers[1], numbers[2], numbers[3]),
    };
}
