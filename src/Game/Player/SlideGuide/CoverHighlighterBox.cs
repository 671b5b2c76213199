namespace Zarvel.Game.Player;

/// <summary>Lights the faces of a box one by one: each has a material slot of its own in one renderer.</summary>
public sealed class CoverHighlighterBox : CoverHighlighter
{
    static readonly FaceData[] UsualFaces = [new(Face.Back, 1), new(Face.Left, 2), new(Face.Front, 3), new(Face.Right, 4)];

    public required Renderer _renderer;
    public required Material _materialRegular, _highlightedMaterialFront, _highlightedMaterialLeft, _highlightedMaterialRight;
    public FaceData[] _faces = UsualFaces;
    /// <summary>The cover itself is drawn with the scenery, so the renderer rests while no face is lit.</summary>
    public bool _isOverlay;
    Material[] _rendererMaterials = [];

    public enum Face { Front, Right, Back, Left }

    protected override void OnCreated()
    {
        _rendererMaterials = [.. _renderer.SharedMaterials];
        Show();
    }

    protected override void ApplyHighlightType(HighlightType type, int faceIndex)
    {
        if (_faces.FirstWith(faceIndex, static face => (int)face.FaceIndex) is not { } face)
            return;

        _rendererMaterials[face.MaterialIndex] = HighlightTypeToMaterial(type);
        Show();
    }

    Material HighlightTypeToMaterial(HighlightType type) => type switch
    {
        HighlightType.Front => _highlightedMaterialFront,
        HighlightType.Left => _highlightedMaterialLeft,
        HighlightType.Right => _highlightedMaterialRight,
        _ => _materialRegular,
    };

    void Show()
    {
        _renderer.SharedMaterials = _rendererMaterials;
        if (_isOverlay)
            _renderer.Enabled = _rendererMaterials.AsSpan().Count(_materialRegular) < _rendererMaterials.Length;
    }

    /// <summary>The material slot of one face.</summary>
    public sealed record FaceData(Face FaceIndex, int MaterialIndex);
}
