namespace Zarvel.Content;

/// <summary>The sounds and songs of the Data folder, and the objects that play the music, the crowd and the announcer.</summary>
public static class GameSounds
{
    static readonly Lazy<SoundLibrary> LazyLibrary =
        new(() => Values.File<SoundLibrary>("sounds.json") with { Songs = Values.Get<IReadOnlyDictionary<string, Song>>("songs") });

    public static SoundLibrary Library => LazyLibrary.Value;

    public static Template MenuMusic { get; } = new(nameof(GlobalAudioManager), () =>
    {
        var root = new SceneObject(nameof(GlobalAudioManager));
        root.Add(new GlobalAudioManager { _menuMusicAudioEmitter = root.Add(For(nameof(GlobalAudioManager._menuMusicAudioEmitter))) });
        return root;
    });

    public static void Register() => Resources.Add(SoundLibrary.ResourcePath, () => Library);

    /// <summary>An emitter with the sound that the data gives a component's field; <paramref name="kind"/> fills its "{0}".</summary>
    public static Emitter For(string field, object? kind = null) => new(string.Format(Values.Named<string>(field, "emitters"), kind));

    public static SceneObject Stadium()
    {
        var root = new SceneObject("Stadium Sound") { new MatchCues() };
        root.Add(new GameplayAudioManager
        {
            _roomToneAudioEmitter = root.Add(For("_roomToneAudioEmitter")),
            _crowdAudioEmitter = root.Add(For("_crowdAudioEmitter")),
            _crowdCheerAudioEmitter = root.Add(For("_crowdCheerAudioEmitter")),
            _killVOAudioEmitter = root.Add(For("_killVOAudioEmitter")),
            _doubleKillVOAudioEmitter = root.Add(For("_doubleKillVOAudioEmitter")),
            _tripleKillVOAudioEmitter = root.Add(For("_tripleKillVOAudioEmitter")),
            _headshotVOAudioEmitter = root.Add(For("_headshotVOAudioEmitter")),
            _revDeniedVOAudioEmitter = root.Add(For("_revDeniedVOAudioEmitter")),
            _killingSpreeVOAudioEmitter = root.Add(For("_killingSpreeVOAudioEmitter")),
            _dominatingSpreeVOAudioEmitter = root.Add(For("_dominatingSpreeVOAudioEmitter")),
            _countdown321SpreeVOAudioEmitter = root.Add(For("_countdown321SpreeVOAudioEmitter")),
            _killstreakAudioEmitter = root.Add(For("_killstreakAudioEmitter")),
            _zonesCapAudioEmitter = root.Add(For("_zonesCapAudioEmitter")),
            _musicAudioEmitter = root.Add(For("_musicAudioEmitter")),
        });
        return root;
    }
}
