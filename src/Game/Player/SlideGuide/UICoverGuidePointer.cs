namespace Zarvel.Game.Player;

/// <summary>Shows where the three slides lead: an arrow on the screen in line with each, and a sign on the cover itself.</summary>
public sealed class UICoverGuidePointer : BusComponent, IFrameStep
{
    const float FadeSeconds = 0.3f;
    const float PlacingRayLength = 10;
    /// <summary>A move that ends further from a face's middle than this share of its width ends at a corner.</summary>
    const float CornerFrom = 0.31f;
    const float LowFace = 1.5f, LiftOnLowFace = 0.642f, LiftOnHighFace = 1;

    public required Settings _settings;
    /// <summary>Active while the move leads to a cover.</summary>
    public required Widget _frontTrigger, _leftTrigger, _rightTrigger;
    public required Widget _front, _left, _right;
    public required LayerMask _layer;
    /// <summary>Three show at most; any more let one fade out where it stands while its successor fades in.</summary>
    public required CoverGuideSprite[] _free;
    readonly List<CoverGuideSprite> _pool = [];
    CoverPointOwnershipTracker _frontTracker = null!, _rightTracker = null!, _leftTracker = null!;
    CoverSearch? _coverSearch;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => _coverSearch = e.LocalController.Get<CoverSearch>();

    [Subscribe]
    public void OnCoverMoveDataUpdated(CoverMoveDataUpdatedEvent e)
    {
        _frontTracker.Take(e.CoverMoveDataFront);
        _rightTracker.Take(e.CoverMoveDataRight);
        _leftTracker.Take(e.CoverMoveDataLeft);
        UpdateTracker(_frontTracker);
        UpdateTracker(_rightTracker);
        UpdateTracker(_leftTracker);
        foreach (var guide in _free)
            guide.FlipX = e.LeanDirection == 1;
    }

    public void FrameStep()
    {
        if (_coverSearch is null || Camera.Main is not { } camera)
            return;

        ShowArrow(_frontTracker, camera);
        ShowArrow(_leftTracker, camera);
        ShowArrow(_rightTracker, camera);
    }

    protected override void OnCreated()
    {
        _frontTracker = new(_settings.FrontColor, _frontTrigger, _front);
        _rightTracker = new(_settings.RightColor, _rightTrigger, _right);
        _leftTracker = new(_settings.LeftColor, _leftTrigger, _left);
        _frontTrigger.Active = _leftTrigger.Active = _rightTrigger.Active = false;
        _front.Alpha = _left.Alpha = _right.Alpha = 0;
        _pool.AddRange(_free);
        foreach (var guide in _free)
            (guide.SceneObject.LocalScale, guide.Colour) = (new(_settings.GuideScale), Colour.Clear);
        base.OnCreated();
    }

    void ShowArrow(CoverPointOwnershipTracker tracker, Camera camera)
    {
        tracker.FadeArrow();
        if (!tracker.LeadsToCover)
            return;

        var arrow = tracker.Arrow;
        var x = Utilities.ScreenWorldPosition(camera, tracker.CoverMoveData.Destination, arrow.Size * arrow.ScaleFactor, false).X;
        var place = new Vector2(x, _settings.PointerScreenYOffset * arrow.ScaleFactor + MathF.Floor(Screen.Height / 2f));
        var half = arrow.Size * arrow.ScaleFactor / 2;
        tracker.Shift = SignRoom.Current.Glide(tracker.Shift, new(place - half, place + half));
        arrow.PlaceAt(place + new Vector2(0, tracker.Shift));
    }

    void UpdateTracker(CoverPointOwnershipTracker tracker)
    {
        if (tracker.Previous.IsTheSamePoint(tracker.CoverMoveData.Destination))
            return;

        ReturnGuide(tracker);
        if (!tracker.LeadsToCover)
            return;

        if (PreviousOwnerOf(tracker.CoverMoveData.Destination) is { Guide: { } handedOver, GuideIsNew: false } owner)
        {
            (tracker.Guide, owner.Guide) = (handedOver, null);
            handedOver.FadeTo(tracker.Colour, FadeSeconds);
        }
        else
        {
            tracker.Guide = _pool[0];
            _pool.RemoveAt(0);
            SetGuid3DPosition(tracker.Guide.SceneObject, tracker.CoverMoveData);
            tracker.Guide.FadeTo(tracker.Colour, FadeSeconds, from: tracker.Colour.WithAlpha(0));
        }
        tracker.GuideIsNew = true;
    }

    CoverPointOwnershipTracker? PreviousOwnerOf(Vector3 point)
    {
        foreach (var tracker in (ReadOnlySpan<CoverPointOwnershipTracker>)[_leftTracker, _rightTracker, _frontTracker])
        {
            if (tracker.Previous.IsTheSamePoint(point))
                return tracker;
        }
        return null;
    }

    void ReturnGuide(CoverPointOwnershipTracker tracker)
    {
        if (tracker.Guide is not { } guide)
            return;

        tracker.Guide = null;
        guide.FadeTo(guide.Colour.WithAlpha(0), FadeSeconds, from: guide.Colour);
        _pool.Add(guide);
    }

    void SetGuid3DPosition(SceneObject guide, in CoverMoveData move)
    {
        var face = move.CoverPointPosition.Face;
        guide.Forward = face.Normal;
        var atCorner = Vector3.Distance(move.Destination, face.Center) / face.Width > CornerFrom;
        var side = atCorner ? _settings.SideOffset * (move.CoverPointPosition.CoverSide == CoverSide.Right ? -1 : 1) : 0;
        var lifted = move.Destination + Vector3.Up * (face.Height < LowFace ? LiftOnLowFace : LiftOnHighFace);
        var hit = Physics.Cast(lifted, -face.Normal, PlacingRayLength, _layer);
        guide.Position = hit.Found ? hit.Point + guide.Right * side + guide.Forward * _settings.ZOffset : lifted;
    }

    /// <summary>Where the arrows and signs stand, and their colours.</summary>
    public sealed record Settings
    {
        /// <summary>From the screen's middle, in the interface's units.</summary>
        public required float PointerScreenYOffset { get; init; }
        /// <summary>Along the face, outwards, for a move that ends at a corner.</summary>
        public required float SideOffset { get; init; }
        public required float ZOffset { get; init; }
        public float GuideScale { get; init; } = 0.2f;
        public required Colour FrontColor { get; init; }
        public required Colour LeftColor { get; init; }
        public required Colour RightColor { get; init; }
    }

    /// <summary>One direction's move, with the arrow and the sign that show it.</summary>
    sealed class CoverPointOwnershipTracker(Colour colour, Widget trigger, Widget arrow)
    {
        Tween? _fadeIn, _fadeOut;

        public Colour Colour => colour;
        public Widget Arrow => arrow;
        public CoverMoveData CoverMoveData { get; private set; }
        public CoverMoveData Previous { get; private set; }
        public CoverGuideSprite? Guide { get; set; }
        /// <summary>The guide stands at the new move already, so it is not the one to hand over for the previous move.</summary>
        public bool GuideIsNew { get; set; }
        /// <summary>Pixels by which the arrow stands above its line, where the weapons are.</summary>
        public float Shift { get; set; }
        public bool LeadsToCover => CoverMoveData.CoverPointPosition.Face.Active && !CoverMoveData.IsNull();

        public void Take(in CoverMoveData move) => (Previous, CoverMoveData, GuideIsNew) = (CoverMoveData, move, false);

        public void FadeArrow()
        {
            if (trigger.Active == LeadsToCover)
                return;

            // A fade goes on from where the last one stands, so a move that is offered for a moment does not flash.
            trigger.Active = LeadsToCover;
            Tween.Kill(arrow);
            if (LeadsToCover)
                _fadeIn = _fadeIn?.Replay() ?? arrow.FadeTo(1, FadeSeconds);
            else
                _fadeOut = _fadeOut?.Replay() ?? arrow.FadeTo(0, FadeSeconds);
        }
    }
}
