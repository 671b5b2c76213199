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
        _clips = library.Clips.ToDictionary(clip => clip.Key, clip => new Clip[clip.Value.Variants ?? library.Classes[clip.Value.Class].Variants]);

        var clips = _clips
            .OrderByDescending(clip => library.RenderedSecondsOf(library.Clips[clip.Key]))
            .SelectMany(clip => clip.Value.Select(Action (_, variant) => () => clip.Value[variant] = Synthesiser.Render(library, clip.Key, variant)));
        var notes = library.Songs.Values.SelectMany(song => song.NotesNeeded())
            .GroupBy(note => (note.Instrument, Key: RenderedKey(note.Key)), note => note.Seconds)
            .Select(Action (note) => () => _notes[note.Key] = Synthesiser.RenderNote(library.Instruments[note.Key.Instrument], note.Key.Key, note.Max()));
        Parallel.ForEach(Partitioner.Create(notes.Concat(clips), EnumerablePartitionerOptions.NoBuffering), render => render());
    }

    public SoundLibrary Library { get; }

    internal Clip[] VariantsOf(string clip) => _clips[clip];

    internal (Clip Clip, float Speed) Note(string instrument, int key) => (_notes[(instrument, RenderedKey(key))], Decibels.Semitones(key - RenderedKey(key)));

    static int RenderedKey(int key) => (key + 1) / SemitonesANote * SemitonesANote;
}
