/*
 * Makes the raw samples of one grain before any filter or envelope. The constructor sets a
 * starting phase and strikes the partials; Fill then writes block after block, choosing a formula
 * by waveform. Phases and partials carry over between calls, so blocks must be asked for in order,
 * and an oscillator serves one grain only. The Hiss comes from the caller, so how many numbers are
 * drawn here also changes what later grains get.
 */
using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>The raw source of one grain.</summary>
sealed class Oscillator
{
    readonly SoundLayer _layer;
    readonly Hiss _hiss;
    readonly int _rate;
    readonly Ringing[] _modes;
    float _phase;
    float _modulatorPhase;

    /// <param name="hertz">Where the pitch ends, which is what a struck body rings at.</param>
    public Oscillator(SoundLayer layer, float hertz, int rate, Hiss hiss)
    {
        (_layer, _hiss, _rate) = (layer, hiss, rate);
        // Several grains of one layer start at scattered phases, so they don't add up in step; a
        // lone one starts at 0 and draws nothing.
        _phase = layer.Count > 1 ? hiss.Share() : 0;
        _modes = [.. layer.Modes.Where(mode => hertz * mode.Ratio < rate * 0.45f).Select(mode => Strike(mode, hertz))];
    }

    /// <summary>Fills a block, over which the pitch runs from one value to another.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(Span<float> block, float time, float fromHertz, float toHertz)
    {
        // Turns per sample: 441 Hz at a rate of 44100 gives 0.01. The cap keeps the pitch under
        // half the rate, and lets a single subtraction wrap the phase below.
        var step = MathF.Min(fromHertz / _rate, 0.49f);
        var stepChange = (MathF.Min(toHertz / _rate, 0.49f) - step) / block.Length;
        var fm = _layer.Fm;
        var depth = fm.Fall > 0 ? fm.Index * MathF.Exp(-Decibels.ToSilence * time / fm.Fall) : fm.Index;
        for (var i = 0; i < block.Length; i++, step += stepChange)
        {
            // For dust, step is the chance of a click in each sample, so its pitch is the average
            // number of clicks a second.
            block[i] = _layer.Source switch
            {
                Waveform.Sine => MathF.Sin(MathF.Tau * _phase + (depth == 0 ? 0 : depth * Modulate(step * fm.Ratio))),
                Waveform.Triangle => 1 - 4 * MathF.Abs(_phase - 0.5f),
                Waveform.Saw => 2 * _phase - 1 - Edge(_phase, step),
                Waveform.Square => (_phase < 0.5f ? 1 : -1) + Edge(_phase, step) - Edge((_phase + 0.5f) % 1, step),
                Waveform.Noise => _hiss.Signed(),
                Waveform.Dust => _hiss.Share() < step ? 4 * _hiss.Signed() : 0,
                _ => Ring(),
            };
            _phase += step;
            if (_phase >= 1)
                _phase--;
        }
    }

    Ringing Strike(SoundLayer.Overtone mode, float hertz)
    {
        // Each partial is a recursion on its last two values. With Last at 0, this BeforeLast
        // makes the first value gain * sin(turn), so the sine rises from zero without a click.
        // Multiplying by keep every sample brings it down by ToSilence in Fall seconds.
        var turn = MathF.Tau * hertz * mode.Ratio * (1 + 0.01f * _hiss.Signed()) / _rate;
        var keep = MathF.Exp(-Decibels.ToSilence / (mode.Fall * _rate));
        var gain = Decibels.Gain(mode.Level + 2 * _hiss.Signed());
        return new(2 * keep * MathF.Cos(turn), keep * keep, 0, -gain * MathF.Sin(turn) / (keep * keep));
    }

    float Modulate(float step)
    {
        _modulatorPhase = (_modulatorPhase + step) % 1;
        return MathF.Sin(MathF.Tau * _modulatorPhase);
    }

    float Ring()
    {
        float sum = 0;
        foreach (ref var mode in _modes.AsSpan())
        {
            (mode.Last, mode.BeforeLast) = (mode.Pull * mode.Last - mode.Drag * mode.BeforeLast, mode.Last);
            sum += mode.Last;
        }
        return sum;
    }

    /// <summary>Rounds off a wave's jump, whose overtones would otherwise fold back as whistles.</summary>
    static float Edge(float phase, float step)
    {
        // At phase 0 this is -1, which lifts the saw from -1 to 0, the middle of its jump; just
        // before 1 it nears 1 and pulls the saw down to 0 too.
        if (phase < step)
            return -(phase / step - 1) * (phase / step - 1);
        return phase > 1 - step ? ((phase - 1) / step + 1) * ((phase - 1) / step + 1) : 0;
    }

    record struct Ringing(float Pull, float Drag, float Last, float BeforeLast);
}
