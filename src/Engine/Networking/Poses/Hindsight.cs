namespace Zarvel.Engine;

/// <summary>
/// Puts a server's moving objects back to where a guest saw them when he sent the message in hand, until it is disposed.
/// Otherwise a shot that is right on his screen would miss whoever moves.
/// </summary>
sealed class Hindsight(List<NetworkTransform> transforms) : IDisposable
{
    // Whoever has reached cover is safe so long after the guest's usual round trip, whatever the line lost.
    const double MostBeyondRoundTrip = 0.050;
    const double Most = 0.300;

    public Hindsight Of(Connection guest)
    {
        var clock = guest.Clock;
        var most = Math.Min(clock.UsualRoundTrip + MostBeyondRoundTrip, Most);
        foreach (var transform in transforms)
        {
            if (transform.Connection == guest)
                continue;

            // What another guest drives is played back late here too, and there at least as late; what is driven here is not.
            var lateHere = transform.Drives ? 0 : transform.PlaybackDelay;
            var seconds = Math.Min(clock.RoundTrip + Math.Max(clock.PlaybackDelay - lateHere, 0), most);
            foreach (var part in transform.Past)
                part.PutBack(seconds);
        }

        return this;
    }

    public void Dispose()
    {
        foreach (var transform in transforms)
            Array.ForEach(transform.Past, static part => part.PutForward());
    }
}
