namespace Zarvel.Game.Loadout;

/// <summary>Not built yet: the sprint perk, which makes its fighter charge ahead for a while. It is never active.</summary>
public sealed class PlayerSprintPerkController : NetworkComponent
{
    public bool SprintActivated { get; }
    public bool IsUsingSprint { get; }
    public float SpeedMultiplier { get; } = 1;
}
