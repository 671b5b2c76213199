using System.Collections.Concurrent;

namespace Zarvel.Engine;

/// <summary>A whole library, rendered: every variant of every clip, and the notes that its songs need.</summary>
public sealed class ClipBank
{
    /// <summary>One rendered note serves its neighbours too, played a little faster or slower.</summary>
    const int SemitonesANote = 3;

    readonly Dictionary<string, Clip[]> _clips;
    readonly ConcurrentDictionary<(string Instrument, int Key), Clip> _notes = new();

    /// <summary>Takes a second or so on all cores: make it off the main thread.</summary>
    public ClipBank(SoundLibrary library)
    {
        Library = library;
        _clips = library.Clips.ToDictionary(clip => clip.Key, clip => new Clip[VariantsOf(clip.Value)]);

        var clips = _clips
            .OrderByDescending(clip => library.RenderedSecondsOf(library.Clips[clip.Key]))
            .SelectMany(clip => clip.Value.Select(Action (_, variant) => () => RenderClip(clip.Key, variant)));
        var notes = library.Songs.Values.SelectMany(song => song.NotesNeeded())
            .GroupBy(note => (note.Instrument, Key: RenderedKey(note.Key)), note => note.Seconds)
            .Select(Action (note) => () => RenderNote(note.Key.Instrument, note.Key.Key, note.Max()));
        Parallel.ForEach(Partitioner.Create(notes.Concat(clips), EnumerablePartitionerOptions.NoBuffering), render => render());
    }

    public SoundLibrary Library { get; }

    internal Clip[] VariantsOf(string clip) => _clips[clip];

    internal (Clip Clip, float Speed) Note(string instrument, int key) =>
        (_notes[(instrument, RenderedKey(key))], Decibels.Semitones(key - RenderedKey(key)));

    int VariantsOf(ClipRecipe recipe) => recipe.Variants ?? Library.Classes[recipe.Class].Variants;

    void RenderClip(string name, int variant) => _clips[name][variant] = Synthesiser.Render(Library, name, variant);

    void RenderNote(string instrument, int key, float seconds) =>
        _notes[(instrument, key)] = Synthesiser.RenderNote(Library.Instruments[instrument], key, seconds);

    static int RenderedKey(int key) => (key + 1) / SemitonesANote * SemitonesANote;
}
