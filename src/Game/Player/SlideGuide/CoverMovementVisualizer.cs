using static Zarvel.Game.Player.CoverHighlighter;

namespace Zarvel.Game.Player;

/// <summary>Lights the faces that the ready moves lead to and, if the settings ask for it, puts a pointer at each move's end.</summary>
public sealed class CoverMovementVisualizer : BusComponent, IFrameStep
{
    public required SceneObject _pointerFront, _pointerLeft, _pointerRight;
    public required CoverSearchSettingsSO _coverSearchSetting;
    /// <summary>A highlight follows its move only once that has stayed so long: the search wavers where two covers rate alike.</summary>
    public float _settleSeconds;
    readonly Dictionary<HighlightType, (SavedHighlightData Face, float Since)> _offered = [];
    readonly Dictionary<HighlightType, SavedHighlightData> _savedHighlights = new()
    {
        [HighlightType.Front] = SavedHighlightData.None,
        [HighlightType.Left] = SavedHighlightData.None,
        [HighlightType.Right] = SavedHighlightData.None,
    };
    bool _drawPointersEnabled;

    /// <summary>Raised when a move's highlight has gone to another face.</summary>
    public event Action<HighlightType>? HighlightMoved;

    [Subscribe]
    public void OnCoverMoveDataUpdated(CoverMoveDataUpdatedEvent e)
    {
        ShowPointers(e);
        if (!_coverSearchSetting.HighlightCover)
            return;

        Offer(HighlightType.Front, e.CoverMoveDataFront);
        Offer(HighlightType.Left, e.CoverMoveDataLeft);
        Offer(HighlightType.Right, e.CoverMoveDataRight);
        FrameStep();
    }

    public void FrameStep()
    {
        var moved = Follow(HighlightType.Front) | Follow(HighlightType.Left) | Follow(HighlightType.Right);
        if (!moved)
            return;

        // Two moves can end at the two corners of one face: it stays lit when one of them leaves, and the front move has the say.
        foreach (var type in (ReadOnlySpan<HighlightType>)[HighlightType.Right, HighlightType.Left, HighlightType.Front])
            _savedHighlights[type].Show(type);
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

    void Offer(HighlightType type, in CoverMoveData move)
    {
        var face = move.IsNull() || move.Highlighter is null
            ? SavedHighlightData.None
            : new(move.Highlighter, move.CoverPointPosition.Face.Index);
        if (!_offered.TryGetValue(type, out var known) || known.Face != face)
            _offered[type] = (face, Time.Now);
    }

    bool Follow(HighlightType type)
    {
        var saved = _savedHighlights[type];
        if (!_offered.TryGetValue(type, out var offered) || offered.Face == saved || Time.Now - offered.Since < _settleSeconds)
            return false;

        // Nothing is lit before all three have let go, or a face that two moves leave at once would count as just lit.
        saved.Show(HighlightType.None);
        _savedHighlights[type] = offered.Face;
        HighlightMoved?.Invoke(type);
        return true;
    }

    readonly record struct SavedHighlightData(CoverHighlighter? Highlighter, int FaceIndex)
    {
        public static SavedHighlightData None => new(null, -1);

        public void Show(HighlightType type) => Highlighter?.SetHighlightType(type, FaceIndex);
    }
}
