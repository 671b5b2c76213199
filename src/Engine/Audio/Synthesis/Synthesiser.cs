/*
 * Renders a recipe in stages: Sum adds the grains of all strokes into float channels, then Finish
 * drives them, measures them with Loudness, scales them to the wanted level and converts them to
 * 16 bits. Render does this for a clip of the library, RenderNote for one key of an instrument.
 * One Hiss runs through the whole of Sum, so changing the order of strokes, grains or draws
 * changes how a clip sounds.
 */
using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>Turns recipes into clips.</summary>
public static class Synthesiser
{
    const float NoteLoudness = -20;
    const float LoudnessWindowSeconds = 0.1f;
    const float Knee = 0.6f;
    const float AboveKnee = 0.38f;

    public static Clip Render(SoundLibrary library, string name, int variant = 0)
    {
        var recipe = library.Clips[name];
        var channels = Sum(library.StrokesOf(recipe), library.RenderedSecondsOf(recipe), recipe, new Hiss(name, variant));
        return Finish(channels, recipe, library.Classes[recipe.Class].Loud + recipe.Trim);
    }

    /// <summary>Decibels of the loudest tenth of a second, or of a whole loop, weighted roughly as the ear does.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Loudness(float[][] channels, int rate, bool whole)
    {
        var power = new float[channels[0].Length];
        foreach (var channel in channels)
        {
            StateFilter shelf = default;
            StateFilter rumble = default;
            shelf.Tune(1500, StateFilter.FlatQ, rate);
            rumble.Tune(38, 0.5f, rate);
            for (var i = 0; i < channel.Length; i++)
            {
                var heard = rumble.Pass(channel[i] + 0.585f * shelf.Pass(channel[i]).High).High;
                power[i] += heard * heard / channels.Length;
            }
        }

        // A sound shorter than the window is still divided by the full window, so it counts as
        // quieter and Finish raises it more.
        var window = whole ? power.Length : (int)(LoudnessWindowSeconds * rate);
        double sum = 0;
        // Starts above zero so that silence gives a very low number, not the logarithm of 0.
        var most = 1e-12;
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i] - (i >= window ? power[i - window] : 0);
            most = Math.Max(most, sum);
        }
        return (float)(10 * Math.Log10(most / window));
    }

    internal static Clip RenderNote(Instrument instrument, int key, float seconds)
    {
        // Neither Sum nor Finish looks up the class; the loudness is handed over separately.
        var recipe = new ClipRecipe { Class = "", Wide = instrument.Layers.Any(layer => layer.Spread > 0) };
        Stroke[] strokes = [.. instrument.Layers.Select(layer => new Stroke(layer, Notation.Hertz(key), NoteSeconds: seconds))];
        return Finish(Sum(strokes, strokes.Max(stroke => stroke.End), recipe, new Hiss("note", key)), recipe, NoteLoudness);
    }

    static float[][] Sum(IEnumerable<Stroke> strokes, float seconds, ClipRecipe recipe, Hiss hiss)
    {
        // With at least two frames, a grain can always wrap its position within the channel.
        var frames = Math.Max((int)MathF.Ceiling(seconds * recipe.Rate), 2);
        float[][] channels = recipe.Wide ? [new float[frames], new float[frames]] : [new float[frames]];
        foreach (var stroke in strokes)
        {
            var layer = stroke.Layer;
            for (var i = 0; i < layer.Count; i++)
            {
                var gain = Decibels.Gain(layer.Level + stroke.Level + i * layer.Step);
                // In a narrow clip Scatter isn't called here, so no number is drawn for the sides.
                var sides = recipe.Wide ? Decibels.Panned(layer.Pan + layer.Spread * Scatter(layer, i)) : Vector2.One;
                var start = (int)((stroke.StartOf(i) + layer.Jitter * hiss.Share()) * recipe.Rate);
                new Grain(stroke, layer.Detune * Scatter(layer, i), recipe.Rate, recipe.Loop, hiss).AddTo(channels, start, gain * sides);
            }
        }
        return channels;

        // Grains that start together are spread evenly, three of them at -1, 0 and 1; others get a
        // new random place at each call, so pan and detune differ.
        float Scatter(SoundLayer layer, int grain) => layer is { Gap: 0, Count: > 1 } ? 2f * grain / (layer.Count - 1) - 1 : hiss.Signed();
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Clip Finish(float[][] channels, ClipRecipe recipe, float loudness)
    {
        // Drive comes before measuring, since it changes the loudness that the gain must make up
        // for.
        foreach (var channel in recipe.Drive > 0 ? channels : [])
        {
            foreach (ref var sample in channel.AsSpan())
                sample = Grain.Driven(sample, recipe.Drive);
        }

        var gain = Decibels.Gain(loudness - Loudness(channels, recipe.Rate, whole: recipe.Loop > 0));
        short[][] samples = [.. channels.Select(channel => new short[channel.Length])];
        for (var side = 0; side < channels.Length; side++)
        {
            for (var i = 0; i < samples[side].Length; i++)
                samples[side][i] = (short)(BelowCeiling(channels[side][i] * gain) * short.MaxValue);
        }
        // With one channel, both indexes give the same array.
        return new Clip(samples[0], samples[^1], recipe.Rate, recipe.Loop > 0);
    }

    /// <summary>
    /// Above the knee the curve goes on at the same slope and flattens towards 0.6 + 0.38 = 0.98,
    /// so the conversion to short can't overflow. A sample of 1 becomes about 0.9.
    /// </summary>
    static float BelowCeiling(float sample) =>
        MathF.Abs(sample) <= Knee ? sample : MathF.CopySign(Knee + AboveKnee * MathF.Tanh((MathF.Abs(sample) - Knee) / AboveKnee), sample);
}

/// <summary>A rendered sound. Both sides are one array where it is not wide.</summary>
public sealed record Clip(short[] Left, short[] Right, int Rate, bool Loops);
