using System.Buffers.Binary;

namespace Zarvel.Game.Match;

/// <summary>A match's round results as they travel to the clients: three 32-bit numbers a round, and nothing else.</summary>
public static class RoundResults
{
    const int BytesARound = 3 * sizeof(int);
    const int MostRounds = 256;

    public static byte[] SerializeResults(IReadOnlyList<RoundResultBase> results)
    {
        var bytes = new byte[results.Count * BytesARound];
        for (var i = 0; i < results.Count; i++)
        {
            var round = bytes.AsSpan(i * BytesARound);
            BinaryPrimitives.WriteInt32LittleEndian(round, results[i].WinnerTeamId);
            BinaryPrimitives.WriteInt32LittleEndian(round[4..], results[i].ScoreTeam1);
            BinaryPrimitives.WriteInt32LittleEndian(round[8..], results[i].ScoreTeam2);
        }
        return bytes;
    }

    /// <summary>No results where the bytes are not a list of them.</summary>
    public static IReadOnlyList<RoundResultBase> DeserializeResults(byte[]? bytes)
    {
        if (bytes is null || bytes.Length % BytesARound != 0 || bytes.Length > MostRounds * BytesARound)
            return [];

        return [.. bytes.Chunk(BytesARound).Select(round => new RoundResultBase(Number(round, 0), Number(round, 4), Number(round, 8)))];

        static int Number(byte[] round, int at) => BinaryPrimitives.ReadInt32LittleEndian(round.AsSpan(at));
    }
}
