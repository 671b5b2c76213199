namespace Zarvel.Game.Player;

/// <summary>A surface of a yard zone that shows who holds the zone, or that it is the next to be played.</summary>
public sealed class OwnershipVisuals : Component
{
    public const string SettingsPath = "YardModeSettingsMaterialSettings";

    Renderer? _mesh;
    Material[] _originalTeamMaterials = [];
    YardModeMaterialSO.MaterialSettings? _materialsData;

    public int ZoneId { get; init; }

    /// <summary>A surface whose tag has no entry in the settings keeps the materials that it was placed with.</summary>
    public YardModeMaterialSO.MaterialTag MaterialDataTag { get; init; }

    protected override void OnCreated()
    {
        _mesh = Get<Renderer>();
        if (_mesh is null)
            return;

        _materialsData = Resources.Load<YardModeMaterialSO>(SettingsPath)?.GetMaterialData(MaterialDataTag);
        _originalTeamMaterials = _mesh.SharedMaterials;
    }

    public void UpdateMaterials(Ownership ownership) => Show(ownership switch
    {
        Ownership.Team1 => _materialsData?.BlueMaterials,
        Ownership.Team2 => _materialsData?.RedMaterials,
        _ => null,
    });

    public void SetAsNextZone() => Show(_materialsData?.NextZoneMaterials);

    void Show(Material[]? materials) => _mesh?.Materials = materials ?? _originalTeamMaterials;
}
