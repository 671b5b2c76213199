namespace Zarvel.Game.Player;

/// <summary>A renderer of a territory zone or gate, and its materials for each owner.</summary>
public sealed record MaterialData(Material[] Team1Materials, Material[] Team2Materials, Material[] NeutralMaterials, Renderer Renderer)
{
    public void UpdateRender(Ownership ownership) => Renderer.SharedMaterials = ownership switch
    {
        Ownership.Team1 => Team1Materials,
        Ownership.Team2 => Team2Materials,
        _ => NeutralMaterials,
    };
}
