/*
 * Adds reverberation to a stereo signal by sending a mono one round eight delay lines of different
 * lengths. For each sample all lines are read first, because every line is then fed from the sum
 * of all eight.
 */
using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>The stadium's reverberation: eight echoes that feed each other.</summary>
sealed class Hall
{
    const float Seconds = 1.3f;
    const float Input = 0.35f;
    const float Dullness = 0.5f;

    /// <summary>Keeps a dying tail from the tiny numbers on which processors crawl.</summary>
    const float Floor = 1e-18f;

    /// <summary>
    /// In samples. No two share a factor, so their repeats seldom coincide and ring as one tone.
    /// </summary>
    static readonly int[] Lengths = [1123, 1301, 1499, 1709, 1907, 2111, 2293, 2503];

    readonly Echo[] _echoes = [.. Lengths.Select(length => new Echo(length))];

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void AddTo(Span<Vector2> output, ReadOnlySpan<float> sent)
    {
        for (var i = 0; i < output.Length; i++)
        {
            float sum = 0;
            foreach (var echo in _echoes)
                sum += echo.Read();
            // Taking off a quarter of the sum mixes eight lines without changing their total
            // energy, so only _kept and the dulling make the tail fade.
            foreach (var echo in _echoes)
                echo.Write(Input * sent[i] + echo.Heard - sum / 4 + Floor);

            output[i] += new Vector2(
                _echoes[0].Heard - _echoes[2].Heard + _echoes[4].Heard - _echoes[6].Heard,
                _echoes[1].Heard - _echoes[3].Heard + _echoes[5].Heard - _echoes[7].Heard);
        }
    }

    sealed class Echo(int length)
    {
        readonly float[] _line = new float[length];
        /// <summary>
        /// Loss per round trip, chosen so that a sound falls to a thousandth after Seconds,
        /// whatever the line's length.
        /// </summary>
        readonly float _kept = MathF.Pow(10, -3f * length / Mixer.Rate / Seconds);
        float _dulled;
        int _at;

        public float Heard => _dulled * _kept;

        public float Read()
        {
            // Going only halfway to each new sample wears high tones down faster than low ones.
            _dulled += (_line[_at] - _dulled) * Dullness;
            return Heard;
        }

        public void Write(float sample)
        {
            _line[_at] = sample;
            if (++_at == _line.Length)
                _at = 0;
        }
    }
}
