using Cell = (int X, int Y, int Z);

namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>An obstacle on a grid, which knows the cells under and around it and shows the same health on every peer.</summary>
public sealed class MapObstacle : NetworkComponent
{
    Material? _defaultMaterial;
    List<Numeral> _healthTexts = [];
    List<Cell>? _occupiedPositions;
    bool _initialized;

    public required Material MediumLifeMaterial { private get; init; }
    public required Material LowLifeMaterial { private get; init; }
    public required Material SpawnMaterial { private get; init; }

    // The shares of the full health from which on those materials show.
    public float MediumLifeStart { private get; init; }
    public float LowLifeStart { private get; init; }

    public bool Destructible { private get; init; } = true;
    public float MaxHealth { private get; init; } = 100;

    /// <summary>Unless one is given, the first on the object or below it.</summary>
    public Renderer? Renderer { private get => field ??= Get<Renderer>(In.Children); init; }

    public bool ShowGizmos { get; set; }
    public bool IsSpawned { get; set; }
    public bool IsAlive { get; private set; } = true;
    public Cell GridPosition { get; private set; }

    /// <summary>The obstacles that are stacked with this one.</summary>
    public List<MapObstacle> SameGroup { get; } = [];

    /// <summary>Of the group, as of its last update.</summary>
    public float Height { get; private set; }

    /// <summary>0 until it is initialised; damage may take it below 0.</summary>
    [Synced(nameof(SyncHealth))] public float Network_currentHealth { get; private set => Set(ref field, value); }

    Renderer Look => Renderer ?? SceneObject.Need<Renderer>(In.Children);

    public void InitPos()
    {
        GridPosition = Utilities.ConvertToVectorInt(SceneObject.Position);
        _defaultMaterial = Look.SharedMaterials[0];
        EnsureInit();
    }

    public void EnsureInit()
    {
        if (_initialized)
            return;

        // The health comes last, since on a host its hook runs at once and needs the rest.
        _initialized = true;
        _defaultMaterial ??= Look.SharedMaterials[0];
        _healthTexts = SceneObject.GetAll<Numeral>(In.Children);
        Network_currentHealth = MaxHealth;
    }

    public void DealDamage(float damage)
    {
        if (NotServer() || !Destructible)
            return;

        EnsureInit();
        SyncHealth(Network_currentHealth, Network_currentHealth - damage);
    }

    public void ResetData()
    {
        if (NotServer())
            return;

        IsAlive = true;
        SyncHealth(Network_currentHealth, MaxHealth);
    }

    public void SyncHealth(float oldValue, float newValue)
    {
        EnsureInit();
        if (!Destructible)
            return;

        Network_currentHealth = newValue;
        Look.Material = newValue <= MaxHealth * LowLifeStart ? LowLifeMaterial
            : newValue <= MaxHealth * MediumLifeStart ? MediumLifeMaterial
            : _defaultMaterial!;
        _healthTexts.ForEach(label => label.Text = $"{newValue}");

        // A host comes here twice for one change, so it is the fall that is told and not the state.
        var falls = IsAlive && newValue <= 0;
        IsAlive = newValue > 0;
        if (falls)
            Post(new ObstacleDestroyedEvent(this));
        SceneObject.Active = IsAlive;
    }

    public void SetSpawnMaterial()
    {
        _defaultMaterial ??= Look.SharedMaterials[0];
        Look.Material = SpawnMaterial;
        Log.Info("Spawning materia; ");
    }

    public void SetDeafutltMaterial()
    {
        Look.Material = _defaultMaterial ??= Look.SharedMaterials[0];
        Log.Info("Default materia; ");
    }

    public void UpdateGroup(IEnumerable<MapObstacle> group)
    {
        SameGroup.AddRange(group);
        Height = GetHeight();
    }

    /// <summary>This obstacle counts only if it is in its own group.</summary>
    public float GetHeight() => SameGroup.Sum(obstacle => obstacle.GetRendHeight());

    public float GetRendHeight() => Renderer?.Bounds.Size.Y ?? 0;

    /// <summary>Whether the cell was under it when its cells were last loaded.</summary>
    public bool ContainsPosition(Cell pos) => _occupiedPositions?.Contains(pos) == true;

    public List<Cell> LoadOccupiedPositions()
    {
        var box = Look.Bounds;
        return _occupiedPositions = Utilities.ConvertToVectorInt(
            from x in UnitMiddles(box.Size.X)
            from z in UnitMiddles(box.Size.Z)
            select new Vector3(box.Min.X + x, 0, box.Max.Z - z));
    }

    /// <summary>The middles of the unit squares along its four sides, without the corners.</summary>
    public List<Vector3> GetAvailblePositions()
    {
        var box = Look.Bounds;
        var (near, far) = (box.Min - new Vector3(0.5f), box.Max + new Vector3(0.5f));
        List<Vector3> around = [];
        foreach (var x in UnitMiddles(box.Size.X))
            around.AddRange(new Vector3(box.Min.X + x, 0, far.Z), new Vector3(box.Min.X + x, 0, near.Z));
        foreach (var z in UnitMiddles(box.Size.Z))
            around.AddRange(new Vector3(near.X, 0, box.Min.Z + z), new Vector3(far.X, 0, box.Min.Z + z));
        return around;
    }

    /// <summary>The unit cubes around it and under it, for a tool to draw.</summary>
    public List<(Vector3 Centre, Colour Colour)> Gizmos() => !ShowGizmos || Renderer is null ? [] :
    [
        .. GetAvailblePositions().Select(point => (point, Colour.Yellow)),
        .. LoadOccupiedPositions().Select(cell => (new Vector3(cell.X, cell.Y, cell.Z), Colour.Red)),
    ];

    static IEnumerable<float> UnitMiddles(float length) => Enumerable.Range(0, Maths.RoundToInt(length)).Select(unit => unit + 0.5f);
}
