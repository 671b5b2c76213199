namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>The marker of a free cell, which shows by its materials whether the cell is on offer or chosen.</summary>
public sealed class AvailablePosition : Component
{
    /// <summary>What a marker says about its cell.</summary>
    public enum PositionType { Default, Available, Destination }

    List<Renderer> _renderers = [];
    List<Material> _defaultMaterials = [];
    PositionType _previousType;

    public required Material DestinantionMaterial { private get; init; }
    public required Material AvailblePositionMaterial { private get; init; }

    public PositionType Type { get; private set; }

    public (int X, int Y, int Z) GridPosition { get; private set; }

    protected override void OnCreated()
    {
        _renderers = SceneObject.GetAll<Renderer>(In.Children);
        SetDefaultMaterial();
        GridPosition = GetGridPosition();
    }

    public void SetPosition((int X, int Y, int Z) pos) => GridPosition = pos;

    /// <summary>The cell in the middle of its meshes, or without any that of its object.</summary>
    public (int X, int Y, int Z) GetGridPosition()
    {
        if (_renderers.Count == 0)
            return Utilities.ConvertToVectorInt(SceneObject.Position);

        var middle = _renderers.Aggregate(Vector3.Zero, (sum, renderer) => sum + renderer.Bounds.Centre) / _renderers.Count;
        return Utilities.ConvertToVectorInt(Vector3.Round(middle) with { Y = middle.Y });
    }

    /// <summary>Takes the present look as the default one.</summary>
    public void SetDefaultMaterial() => _defaultMaterials = _renderers.ConvertAll(renderer => renderer.SharedMaterials[0]);

    public void SetAsDestination(bool setPrevious) => SetMaterial(PositionType.Destination, setPrevious);

    public void SetAsAvailable(bool setPrevious) => SetMaterial(PositionType.Available, setPrevious);

    public void SetAsDefault(bool setPrevious) => SetMaterial(PositionType.Default, setPrevious);

    /// <summary>Goes back to the last look, other than the destination's, that was remembered.</summary>
    public void SetPreviousMaterial() => SetMaterial(_previousType, setPrevious: false);

    public void SetMaterial(PositionType type, bool setPrevious)
    {
        if (!Enum.IsDefined(type))
            return;

        foreach (var (index, renderer) in _renderers.Index())
        {
            renderer.Material = type switch
            {
                PositionType.Destination => DestinantionMaterial,
                PositionType.Available => AvailblePositionMaterial,
                _ => _defaultMaterials[index],
            };
        }
        SwitchType(type, setPrevious);
    }

    /// <summary>Leaves the look as it is.</summary>
    public void SwitchType(PositionType newType, bool setPrevious)
    {
        if (setPrevious && Type != PositionType.Destination)
            _previousType = Type;
        Type = newType;
    }
}
