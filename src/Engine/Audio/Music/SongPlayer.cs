/*
 * Composes a song while it sounds: the mixer calls Advance before it mixes a chunk, and notes
 * whose sixteenth begins in that chunk start as voices with a delay in frames. Each step reads
 * every line's mark in its drawn pattern and turns it into a drum hit, a bass or scale key, or
 * chord tones. When a section's bars are over, the next begins and the lines draw again. Voices
 * carry the player as their Source, by which the mixer finds them when the song is stopped.
 */
namespace Zarvel.Engine;

/// <summary>Plays a song on the mixer's own clock, sixteenth by sixteenth.</summary>
sealed class SongPlayer
{
    const int StepsABar = 16;

    static readonly SoundClass Music = new() { Bus = SoundBus.Music };

    readonly Song _song;
    readonly ClipBank _bank;
    readonly Chord[][] _chords;
    readonly Line[] _lines;
    readonly Random _lot = new();
    int _section = -1;
    int _step;
    float _framesToStep;

    public SongPlayer(Song song, ClipBank bank)
    {
        (_song, _bank) = (song, bank);
        _chords = [.. song.Sections.Select(section => section.Chords.Split(' ').Select(name => new Chord(name)).ToArray())];
        _lines = [.. song.Tracks.Select(track => new Line(song, track.Key, track.Value))];
        BeginNextSection();
    }

    /// <summary>How excited the crowd is; some tracks join in only above a level.</summary>
    public float Hype { get; set; }

    /// <summary>Starts the notes that fall into the next frames.</summary>
    public void Advance(Mixer mixer, int frames)
    {
        while (_framesToStep < frames)
        {
            foreach (var line in _lines)
                PlayStep(mixer, line);
            // At 120 bpm a step is 6000 frames; a swing of 0.1 makes 6600 and 5400, so a pair
            // still lasts 12000. This must follow PlayStep, which takes the old value as the
            // notes' delay.
            _framesToStep += _song.SecondsAStep * Mixer.Rate * (_step % 2 == 0 ? 1 + _song.Swing : 1 - _song.Swing);
            if (++_step == _chords[_section].Length * StepsABar)
                BeginNextSection();
        }
        // The remainder, with its fraction, is carried over, so steps need not fit chunks and the
        // tempo does not drift.
        _framesToStep -= frames;
    }

    void BeginNextSection()
    {
        _section = (_section + 1) % _song.Sections.Length;
        _step = 0;
        foreach (var line in _lines)
            line.Draw(_section, _lot);
    }

    void PlayStep(Mixer mixer, Line line)
    {
        var track = line.Track;
        if (line.Pattern == "" || Hype < track.Hype)
            return;

        // A pattern shorter than the section repeats; the check above keeps an empty one from
        // dividing by zero.
        var at = _step % line.Pattern.Length;
        var mark = line.Pattern[at];
        if (!Notation.Begins(mark))
            return;

        var chord = _chords[_section][_step / StepsABar];
        var length = Notation.LengthAt(line.Pattern, at);
        if (track.Notes == TrackNotes.Hit)
            Hit(mixer, track, mark);
        else if (track.Notes == TrackNotes.Bass)
            Play(mixer, track, chord.BassKey(track.Low, Notation.Number(mark)), length);
        else if (track.Notes == TrackNotes.Scale)
            Play(mixer, track, line.ScaleKeys[Notation.Number(mark)], length);
        else
            PlayChord(mixer, track, chord, mark, length);
    }

    void Hit(Mixer mixer, SongTrack track, char mark)
    {
        var variants = _bank.VariantsOf(track.With);
        mixer.Start(Stroke(track, variants[_lot.Next(variants.Length)], track.Pan, mark switch { 'X' => 2, 'o' => -8, _ => 0 }));
    }

    void PlayChord(Mixer mixer, SongTrack track, Chord chord, char mark, int steps)
    {
        Span<int> keys = stackalloc int[Chord.Voices];
        chord.Voice(track.Low, keys);
        foreach (var key in mark == 'x' ? keys : keys.Slice(Notation.Number(mark), 1))
            Play(mixer, track, key, steps);
    }

    void Play(Mixer mixer, SongTrack track, int key, int steps)
    {
        var (clip, speed) = _bank.Note(track.With, key);
        // Before Wide scales it, the spread is -1 at Low, 0 six semitones up, and 1 from an octave
        // up.
        mixer.Start(Stroke(track, clip, track.Pan + track.Wide * Math.Clamp((key - track.Low - 6) / 6f, -1, 1), 0) with
        {
            Speed = speed,
            HoldFrames = (int)(steps * _song.SecondsAStep * Mixer.Rate),
            ReleaseSeconds = _bank.Library.Instruments[track.With].Release * 2,
        });
    }

    Playing Stroke(SongTrack track, Clip clip, float pan, float decibels)
    {
        // Steps on the beat are loudest, the eighths between them 1.5 dB down and odd sixteenths 3
        // dB down.
        var accent = _step % 4 == 0 ? 0 : _step % 2 == 0 ? -1.5f : -3;
        return new(clip, this, Music, Decibels.Gain(_song.Level + track.Level + accent + decibels) * Decibels.Panned(pan))
        {
            Send = Decibels.Gain(track.Room),
            DelayFrames = (int)_framesToStep,
        };
    }

    /// <summary>A track and the pattern that it has drawn.</summary>
    sealed class Line(Song song, string name, SongTrack track)
    {
        /// <summary>
        /// As many as the marks 0 to 9 and a to z can name, so that Notation.Number indexes
        /// ScaleKeys directly.
        /// </summary>
        const int Degrees = 36;

        readonly string[][] _choices =
        [
            .. song.Sections.Select(section => section.Play.GetValueOrDefault(name, [""])
                .Select(pattern => pattern == "" ? "" : SongTrack.Steps(track.Patterns[pattern])).ToArray()),
        ];

        public SongTrack Track => track;

        public int[] ScaleKeys { get; } = [.. Enumerable.Range(0, Degrees).Select(degree => song.ScaleKey(track, degree))];

        public string Pattern { get; private set; } = "";

        /// <summary>Of three or more never the same twice running.</summary>
        public void Draw(int section, Random lot)
        {
            var choices = _choices[section];
            var drawn = lot.Next(choices.Length);
            // A repeat moves on to the next choice, so index 2 of 3 becomes 0. Pattern still holds
            // the draw of the section before.
            Pattern = choices[choices.Length >= 3 && choices[drawn] == Pattern ? (drawn + 1) % choices.Length : drawn];
        }
    }
}
