namespace Zarvel.Game.Competition;

/// <summary>Changes the main menu's room behind a fade. Of the requests that pile up meanwhile only the newest counts.</summary>
public sealed class CharacterPreviewManager : Component
{
    public required VirtualCamera _lookAroundCamera;
    public required VirtualCamera _transitionCamera;
    public required SceneObject _cameraPivot;
    public required TouchRotate _touchRotate;
    [Inject("CharacterPreviewFadePanel")] FadePanel _fadePanel = null!;
    [Inject] CharacterPreviewScene _characterPreviewScene = null!;
    PlayerPreviewRequest? _loaded;
    PlayerPreviewRequest? _next;
    Routine? _loadingRoutine;

    public void Load(PlayerPreviewRequest request)
    {
        _next = request;
        if (_loadingRoutine is not { IsDone: false })
            _loadingRoutine = Run(Switch());
    }

    public void SetTransitionCameraActive(bool active) => (_transitionCamera.Enabled, _lookAroundCamera.Enabled) = (active, !active);

    IEnumerator<Wait> Switch()
    {
        var covered = false;
        _fadePanel.FadeIn(instant: _loaded is null, () => covered = true);
        SetTransitionCameraActive(true);
        yield return Wait.Until(() => covered);

        while (_next is { } loading)
        {
            _next = null;
            yield return Wait.For(_characterPreviewScene.LoadScene(loading.SceneName));
            if (_characterPreviewScene.LoadedScene is not null)
                Post(new CharacterPreviewSceneLoadedEvent(_loaded = loading));
        }

        _touchRotate.Stop();
        _cameraPivot.Rotation = Quaternion.Identity;
        _fadePanel.FadeOut();
        SetTransitionCameraActive(false);
    }
}
