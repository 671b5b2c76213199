namespace Zarvel.Game.Menus;

/// <summary>A hero, and the model that stands for him in the heroes' room.</summary>
public sealed record CustomizationModel(Hero Data, SceneObject Instance);

/// <summary>The room in which all heroes stand in a row, and the camera glides from one to the next.</summary>
public sealed class HeroesListRoomController : Component
{
    public required Button _backButton;
    public required Button _previousButton;
    public required Button _nextButton;
    public required CharacterPreviewSpawn[] _modelSpawnPoints;
    public required SceneObject _cameraPivot;
    public required TouchRotate _touchRotate;
    public required Template<UIHeroesListRoomHeroDetails> _heroDetailsTemplate;
    public required TutorialStarter _tutorialStarter;
    public float _cameraMoveDuration = 0.6f;

    readonly List<CustomizationModel> _models = [];
    [Inject] FadePanel _fadePanel = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] HeroList _heroList = null!;
    [Inject] HeroSkinsManager _heroSkinsManager = null!;
    [Inject] HeroModelProvider _modelProvider = null!;
    [Inject] HeroDetailsRequest _detailsRequest = null!;
    [Inject] Context _instantiator = null!;
    SceneObject? _currentCharacter;

    public int CurrentIndex { get; private set; }

    protected override void OnStarted()
    {
        _backButton.Clicked += GoToClientScene;
        _previousButton.Clicked += () => Step(-1);
        _nextButton.Clicked += () => Step(1);
        SpawnCharacters();
        SetCurrentIndex(IndexOf(_detailsRequest.TakeHeroLeftIn(ScenePaths.HeroesListRoom)) ?? GetUserCharacterIndex());
        MoveTo(CurrentIndex, instant: true);
        if (!_tutorialStarter.IsRunning)
            _tutorialStarter.StartNext();
    }

    public void SpawnCharacters()
    {
        foreach (var (index, hero) in _heroList.Heroes.Index())
        {
            var parent = _modelSpawnPoints[index].CharacterParentTransform;
            parent.DestroyChildren();
            var model = _modelProvider.Load(hero.Id, _heroSkinsManager.GetSelectedSkinId(hero.Id))!.Create(parent);
            foreach (var collider in model.GetAll<Collider>(In.Children, inactive: true))
                collider.Enabled = false;
            _models.Add(new(hero, model));
            _instantiator.Create(_heroDetailsTemplate, parent).Initialize(hero.Id);
        }
    }

    public int GetUserCharacterIndex() => IndexOf(_userRepresentation.IsSet ? _userRepresentation.User.CharacterId : null) ?? 0;

    public void SetCurrentIndex(int index)
    {
        _touchRotate.Stop();
        _currentCharacter?.LocalRotation = Quaternion.Identity;
        CurrentIndex = Math.Clamp(index, 0, _models.Count - 1);
        _touchRotate.SetTarget(_currentCharacter = _models[CurrentIndex].Instance);
        foreach (var (place, spot) in _modelSpawnPoints.Index())
            spot.SetSelected(place == CurrentIndex);
        (_previousButton.Interactable, _nextButton.Interactable) = (CurrentIndex > 0, CurrentIndex < _models.Count - 1);
    }

    public void MoveTo(int index, bool instant)
    {
        var target = _modelSpawnPoints[index].CharacterParentTransformOriginPosition;
        Tween.Kill(_cameraPivot);
        if (instant)
            _cameraPivot.Position = target;
        else
            _cameraPivot.MoveTo(target, _cameraMoveDuration).With(Ease.InOutSine);
    }

    public void GoToClientScene() => _fadePanel.FadeInAndFadeOut(HeroDetailsScene.ChangeScene(ScenePaths.Client), instant: false);

    void Step(int places)
    {
        SetCurrentIndex(CurrentIndex + places);
        MoveTo(CurrentIndex, instant: false);
    }

    int? IndexOf(string? heroId) => _models.FindIndex(model => model.Data.Id == heroId) is >= 0 and var index ? index : null;
}
