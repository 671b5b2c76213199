namespace Zarvel.Engine;

/// <summary>
/// Measures a line's round trip in the games' own steps, as the players live it. Ahead of each frame's messages goes the time here,
/// and with it what the time must be over there, by all that was heard of it.
/// </summary>
sealed class LineClock(PoseExchange poses)
{
    // What comes late was mostly lost once and sent again, so it says little about the line.
    const double TrustInLateness = 0.02;
    const double MostLearnedFromOne = 0.001;

    // Nothing is so much faster than usual: what was usual was measured while somebody's game stood still, such as to load the scene.
    const double Unusual = 0.100;

    /// <summary>The other side's clock against this one, by its fastest messages; none before the first.</summary>
    double? _ahead;

    /// <summary>Seconds between the news that the message in hand answers to and its arrival.</summary>
    public double RoundTrip { get; private set; }

    /// <summary>The same for most messages, whatever the line loses.</summary>
    public double UsualRoundTrip { get; private set; }

    /// <summary>By how much the other side plays moves back late, beside what the line takes.</summary>
    public double PlaybackDelay { get; private set; }

    public void Write(WireWriter packet)
    {
        packet.WritePacked(_ahead is null ? 4u : 6);
        packet.WriteByte((byte)MessageKind.Clock);
        packet.WriteUShort(PoseState.TicksAt(Time.RealNow));
        packet.WriteByte((byte)Math.Min(poses.PlaybackDelay * 1000, byte.MaxValue));
        if (_ahead is { } ahead)
            packet.WriteUShort(PoseState.TicksAt(Time.RealNow + ahead));
    }

    public void Read(WireReader message)
    {
        var late = SecondsSince(message.ReadUShort(), _ahead ?? 0);
        _ahead = _ahead is { } ahead ? ahead - late * (late > 0 ? TrustInLateness : 1) : -late;
        PlaybackDelay = message.ReadByte() / 1000d;
        if (message.Remaining > 0)
            Learn(Math.Max(SecondsSince(message.ReadUShort(), ahead: 0), 0));
    }

    static double SecondsSince(ushort ticks, double ahead) =>
        (short)(PoseState.TicksAt(Time.RealNow + ahead) - ticks) / PoseState.TicksPerSecond;

    void Learn(double roundTrip)
    {
        RoundTrip = roundTrip;
        UsualRoundTrip = UsualRoundTrip == 0 || roundTrip < UsualRoundTrip - Unusual
            ? roundTrip
            : UsualRoundTrip + Math.Clamp(roundTrip - UsualRoundTrip, -MostLearnedFromOne, MostLearnedFromOne);
    }
}
