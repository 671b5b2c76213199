using static Zarvel.Game.Player.CoverHighlighter;

namespace Zarvel.Game.Player;

/// <summary>Lights the faces that the ready moves lead to and, if the settings ask for it, puts a pointer at each move's end.</summary>
public sealed class CoverMovementVisualizer : BusComponent, IFrameStep
{
    public required SceneObject _pointerFront, _pointerLeft, _pointerRight;
    public required CoverSearchSettingsSO _coverSearchSetting;
    /// <summary>A highlight follows its move only once that has stayed so long: the search wavers where two covers rate alike.</summary>
    public float _settleSeconds;
    readonly MoveHighlight _front = new(HighlightType.Front), _left = new(HighlightType.Left), _right = new(HighlightType.Right);
    bool _drawPointersEnabled;

    /// <summary>Raised when a move's highlight has gone to another face.</summary>
    public event Action<HighlightType>? HighlightMoved;

    [Subscribe]
    public void OnCoverMoveDataUpdated(CoverMoveDataUpdatedEvent e)
    {
        ShowPointers(e);
        if (!_coverSearchSetting.HighlightCover)
            return;

        _front.Offer(e.CoverMoveDataFront);
        _left.Offer(e.CoverMoveDataLeft);
        _right.Offer(e.CoverMoveDataRight);
        FrameStep();
    }

    public void FrameStep()
    {
        var moved = Follow(_front) | Follow(_left) | Follow(_right);
        if (!moved)
            return;

        // Two moves can end at the two corners of one face: it stays lit when one of them leaves, and the front move has the say.
        _right.Show();
        _left.Show();
        _front.Show();
    }

    void ShowPointers(in CoverMoveDataUpdatedEvent e)
    {
        if (_coverSearchSetting.DrawPointers)
        {
            _drawPointersEnabled = true;
            SetPointer(_pointerFront, e.CoverMoveDataFront);
            if (_coverSearchSetting.DrawFrontPointerOnly)
                return;

            SetPointer(_pointerLeft, e.CoverMoveDataLeft);
            SetPointer(_pointerRight, e.CoverMoveDataRight);
        }
        else if (_drawPointersEnabled)
        {
            _drawPointersEnabled = _pointerFront.Active = _pointerLeft.Active = _pointerRight.Active = false;
        }
    }

    void SetPointer(SceneObject pointer, in CoverMoveData move)
    {
        var wanted = !_coverSearchSetting.DrawComboVisualization && (_coverSearchSetting.DrawPointerForRolls || !move.MoveType.IsRoll());
        pointer.Active = wanted && !move.IsNull();
        if (pointer.Active)
            pointer.Position = NavMeshPathfinding.SamplePosition(move.Destination);
    }

    bool Follow(MoveHighlight highlight)
    {
        if (!highlight.Follow(_settleSeconds))
            return false;

        HighlightMoved?.Invoke(highlight.Type);
        return true;
    }

    /// <summary>One direction's move: the face that it offers, since when, and the face that is lit for it.</summary>
    sealed class MoveHighlight(HighlightType type)
    {
        SavedHighlightData _offered = SavedHighlightData.None, _lit = SavedHighlightData.None;
        float _offeredSince;

        public HighlightType Type => type;

        public void Offer(in CoverMoveData move)
        {
            var face = move.IsNull() || move.Highlighter is null
                ? SavedHighlightData.None
                : new(move.Highlighter, move.CoverPointPosition.Face.Index);
            if (face != _offered)
                (_offered, _offeredSince) = (face, Time.Now);
        }

        public bool Follow(float settleSeconds)
        {
            if (_offered == _lit || Time.Now - _offeredSince < settleSeconds)
                return false;

            // Nothing is lit before all three have let go, or a face that two moves leave at once would count as just lit.
            _lit.Show(HighlightType.None);
            _lit = _offered;
            return true;
        }

        public void Show() => _lit.Show(type);
    }

    readonly record struct SavedHighlightData(CoverHighlighter? Highlighter, int FaceIndex)
    {
        public static SavedHighlightData None => new(null, -1);

        public void Show(HighlightType type) => Highlighter?.SetHighlightType(type, FaceIndex);
    }
}
