namespace Zarvel.Game.Player;

/// <summary>Keeps four moves ready for a person's fighter, one for each direction, so that a swipe is answered at once.</summary>
public sealed class CoverSearch : SteeredComponent, IFrameStep
{
    /// <summary>Rays run this far above the floor, below the top of the lowest cover.</summary>
    const float RayHeight = 0.1f;

    [Inject] CoverSearchSettingsSO _coverSearchSettings = null!;
    [Inject] SlidesSettingsSO _slidesSettings = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;

    PlayerStance _playerStance = null!;
    PlayerSlidesController _slidesController = null!;
    CharacterController _characterController = null!;
    PerkManager? _perkManager;
    CoverSearchResultsFilterer _filterer = null!;
    CoverMoveFinder _finder = null!;
    Vector3? _slideDestination;
    Vector3 _cameraContainerRight;
    CycleStep _cycleStep;
    bool _isSlidingAvailable = true;

    enum CycleStep
    {
        CastFrontAndBack,
        CastSides,
        ReadFrontAndBack,
        ReadSides,
    }

    public required SceneObject CameraContainer { private get; init; }
    public required LayerMask WallsMask { private get; init; }

    public CoverMoveData CoverMoveFront { get; private set; }
    public CoverMoveData CoverMoveLeft { get; private set; }
    public CoverMoveData CoverMoveRight { get; private set; }
    public CoverMoveData CoverMoveBack { get; private set; }

    /// <summary>The work is spread over a cycle of four frames.</summary>
    public bool ParralleMode => _debugOptionsManager.GetValue(DebugOption.CoverSearchParallel);

    public bool DebugDraw => _debugOptionsManager.GetValue(DebugOption.CoverSearchDebugDraw);

    /// <summary>The places that the last search rated; empty unless <see cref="DebugDraw"/> is on.</summary>
    public IReadOnlyList<CoverSearchDebugData> CoverSearchDebug => _filterer.CoverSearchDebug;

    PlayerVitals Vitals => field ??= SceneObject.Need<PlayerVitals>();

    /// <summary>While sliding the search starts where the chain will end, which is what lets moves be chained.</summary>
    [Subscribe]
    public void OnSlideMovementUpdated(SlideMovementUpdatedEvent e)
    {
        if (!IsOwn(e.SceneObjectId))
            return;
        var last = e.Combo.Count > 0 ? e.Combo[^1] : e.Destination;
        _slideDestination = last.IsNull() ? null : last.Destination;
    }

    [Subscribe]
    public void OnSlideStopped(SlideStoppedEvent e)
    {
        if (IsOwn(e.SceneObjectId))
            _slideDestination = null;
    }

    [Subscribe]
    public void OnStartedFreeRun(StartedFreeRunEvent e) => _slideDestination = null;

    public void MoveToCover(SwipeDirection direction)
    {
        var move = direction switch
        {
            SwipeDirection.Right => CoverMoveRight,
            SwipeDirection.Left => CoverMoveLeft,
            SwipeDirection.Down => CoverMoveBack,
            _ => CoverMoveFront,
        };
        if (CanMoveBetweenCovers() && !move.IsNull())
            Move(move);
    }

    public static void Move(CoverMoveData move) => Post(new RequestSlideEvent(move));

    public bool CanMoveBetweenCovers() => !_playerStance.CurrentStance.Has(PlayerStance.Stance.CarryingShield);

    public void SetAvailability(bool available)
    {
        _isSlidingAvailable = available;
        ForgetMoves();
    }

    protected override void OnCreated()
    {
        _playerStance = SceneObject.Need<PlayerStance>();
        _slidesController = SceneObject.Need<PlayerSlidesController>();
        _characterController = SceneObject.Need<CharacterController>();
        _perkManager = Get<PerkManager>();
        _filterer = new CoverSearchResultsFilterer(_coverSearchSettings, _characterController.Radius);
    }

    protected override void OnSteeringStarted() =>
        _finder = new CoverMoveFinder(_coverSearchSettings, WallsMask, SceneObject.Need<ObstacleDetection>(), _filterer);

    void IFrameStep.FrameStep()
    {
        if (!SteeredHere || !_isSlidingAvailable)
            return;
        if (!Vitals.IsAlive || !CanMoveBetweenCovers())
            ForgetMoves();
        else if (ParralleMode)
            StepCycle(TakeView());
        else
            SearchAtOnce(TakeView());
    }

    /// <summary>The guide is told too, or it would go on showing moves that cannot be made.</summary>
    void ForgetMoves()
    {
        _cycleStep = CycleStep.CastFrontAndBack;
        CoverMoveFront = CoverMoveLeft = CoverMoveRight = CoverMoveBack = default;
        if (SteeredHere)
            UpdateCoverPositions();
    }

    void StepCycle(in CoverSearchView view)
    {
        var step = _cycleStep;
        _cycleStep = step == CycleStep.ReadSides ? CycleStep.CastFrontAndBack : step + 1;
        switch (step)
        {
            case CycleStep.CastFrontAndBack:
                CastFrontAndBack(view);
                break;
            case CycleStep.CastSides:
                _finder.CastSides(view, _cameraContainerRight);
                break;
            case CycleStep.ReadFrontAndBack:
                ReadFrontAndBack(view, nearestOnly: false);
                UpdateCoverPositions();
                break;
            case CycleStep.ReadSides:
                ReadSides(view);
                UpdateCoverPositions();
                break;
        }
    }

    void SearchAtOnce(in CoverSearchView view)
    {
        CastFrontAndBack(view);
        ReadFrontAndBack(view, nearestOnly: true);
        if (_perkManager is not null && (_perkManager.EquippedPerks & Perk.Dodges) != 0)
        {
            CoverMoveLeft = CoverMoveRight = default;
        }
        else
        {
            _finder.CastSides(view, _cameraContainerRight);
            ReadSides(view);
        }

        UpdateCoverPositions();
    }

    void CastFrontAndBack(in CoverSearchView view)
    {
        _filterer.ClearDebugData();
        _filterer.DebugDraw = DebugDraw;
        _finder.CastFront(view);
        _finder.CastBack(view);
        _cameraContainerRight = view.Right;
    }

    void ReadFrontAndBack(in CoverSearchView view, bool nearestOnly)
    {
        CoverMoveFront = _finder.ReadFront(view, nearestOnly);
        CoverMoveBack = _finder.ReadBack(view);
    }

    void ReadSides(in CoverSearchView view)
    {
        CoverMoveLeft = _finder.ReadSide(CoverSide.Left, view, _cameraContainerRight, CoverMoveFront.Destination);
        CoverMoveRight = _finder.ReadSide(CoverSide.Right, view, _cameraContainerRight, CoverMoveFront.Destination);
    }

    void UpdateCoverPositions()
    {
        if (CoverMoveLeft.Destination.Same(CoverMoveFront.Destination))
            CoverMoveLeft = CoverMoveLeft.MakeNull();
        if (CoverMoveRight.Destination.Same(CoverMoveFront.Destination))
            CoverMoveRight = CoverMoveRight.MakeNull();
        Post(new CoverMoveDataUpdatedEvent(CoverMoveFront, CoverMoveRight, CoverMoveLeft, CoverMoveBack, _playerStance.LeanOutDirection));
    }

    CoverSearchView TakeView()
    {
        var forward = CameraContainer.Forward.Flat.Normalized;
        var turn = _coverSearchSettings.RaysFromCamera ? 0 : _coverSearchSettings.RayAngleModifier * _playerStance.LeanOutDirection;
        return new CoverSearchView(
            GetSearchPosition(allowCameraPosition: false),
            GetSearchPosition(allowCameraPosition: true),
            forward,
            Quaternion.Euler(0, turn, 0) * forward,
            _slidesController.CanUseFullSlide() ? null : _slidesSettings.NoEnergySlideDistance,
            _slidesController.ComboAdditionalSlideDistance());
    }

    Vector3 GetSearchPosition(bool allowCameraPosition)
    {
        if (_slideDestination is { } destination)
            return destination + Vector3.Up * RayHeight;

        var position = SceneObject.Position;
        var feet = position.Y - (_characterController.Height / 2 - _characterController.Centre.Y + _characterController.Skin);
        if (allowCameraPosition && _coverSearchSettings.RaysFromCamera && Camera.Main?.SceneObject is { } camera)
            position = camera.Position + camera.Forward.Flat.Normalized * MaldrekUtilities.ZeroYDistance(camera.Position, position);
        return position with { Y = feet + RayHeight };
    }
}
