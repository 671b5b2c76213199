namespace Zarvel.Game.Player;

// SHELL(draw)
public class OwnershipVisuals : Component
{
    public int ZoneId { get; init; }

    public void UpdateMaterials(PlayerTeamController.Ownership ownership)
    {
    }
}
