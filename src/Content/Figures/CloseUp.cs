namespace Zarvel.Content;

/// <summary>Shows models in their finest meshes for as long as it is enabled, such as with the camera that stands before them.</summary>
sealed class CloseUp(IReadOnlyList<ShapeModel> models) : Component
{
    protected override void OnEnabled() => Show(Detail.Close);

    protected override void OnDisabled() => Show(Detail.Near);

    void Show(Detail detail)
    {
        foreach (var model in models)
            model.ShowIn(detail);
    }
}
