namespace Zarvel.Game.Menus;

/// <summary>One hero's spot in the heroes' room. Chosen, it steps forward into its light.</summary>
public sealed class CharacterPreviewSpawn : Component
{
    const float StepSeconds = 0.5f;

    public required SceneObject _characterParent;
    public SceneObject? _selectionSpotLight;
    Vector3 _originLocalPosition;
    bool _selected;

    public SceneObject CharacterParentTransform => _characterParent;

    /// <summary>Where the hero stands at rest, which is what the camera goes to.</summary>
    public Vector3 CharacterParentTransformOriginPosition { get; private set; }

    public void SetSelected(bool selected)
    {
        if (selected == _selected)
            return;

        _selected = selected;
        _selectionSpotLight?.Active = selected;
        MoveLocalPosition(selected ? -Vector3.UnitX : Vector3.Zero);
    }

    public void MoveLocalPosition(Vector3 offset)
    {
        Tween.Kill(SceneObject);
        SceneObject.MoveLocalTo(_originLocalPosition + offset, StepSeconds).With(Ease.InOutSine);
    }

    protected override void OnCreated()
    {
        CharacterParentTransformOriginPosition = _characterParent.Position;
        _originLocalPosition = SceneObject.LocalPosition;
        _selectionSpotLight?.Active = false;
    }
}
