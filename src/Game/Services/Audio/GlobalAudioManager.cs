namespace Zarvel.Game.Services;

/// <summary>Plays the menu's music from one of its scenes to the next without a break, and stops it for any other.</summary>
public sealed class GlobalAudioManager : Component
{
    static readonly string[] MenuScenes = ["Scenes/Client", "Scenes/Player - Base Room", "Scenes/Heroes List Room"];

    public Emitter? _menuMusicAudioEmitter;

    protected override void OnCreated() => Scenes.Loaded += OnSceneLoaded;

    protected override void OnDestroyed() => Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene)
    {
        if (!MenuScenes.Contains(scene.Path))
            _menuMusicAudioEmitter?.Stop();
        else if (_menuMusicAudioEmitter is { Playing: false } music)
            music.Play();
    }
}
