namespace Zarvel.Game.Player;

/// <summary>Lights a cover as a whole, whichever face a move leads to.</summary>
public sealed class CoverHighlighterSingle : CoverHighlighter
{
    public required Material[] _highlightedMaterialsFront, _highlightedMaterialsLeft, _highlightedMaterialsRight;
    public Renderer? _renderer;
    Material[] _regularMaterials = [];

    protected override void OnCreated() => _regularMaterials = _renderer?.SharedMaterials ?? [];

    protected override void ApplyHighlightType(HighlightType type, int faceIndex) => _renderer?.SharedMaterials = type switch
    {
        HighlightType.Front => _highlightedMaterialsFront,
        HighlightType.Left => _highlightedMaterialsLeft,
        HighlightType.Right => _highlightedMaterialsRight,
        _ => _regularMaterials,
    };
}
