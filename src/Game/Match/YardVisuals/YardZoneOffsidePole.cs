/*
 * Turns an owner into materials and light colours as the local player sees them, and passes the
 * marker's state to the animator. YardZoneOffsideLine calls both methods. The blue team is looked
 * up at each call and not stored, so the line has to repeat its owner once the local player's team
 * changes.
 */
namespace Zarvel.Game.Match;

/// <summary>The pole at an end of an offside line: blue for the local team, red for the other, and open while the marker is up.</summary>
public sealed class YardZoneOffsidePole : YardZoneOffsideVisualizer
{
    public static readonly int AnimationHash = Animator.Hash("Open");

    public required Material[] NeutralMaterials { get; init; }
    public required Material[] BlueMaterials { get; init; }
    public required Material[] RedMaterials { get; init; }
    public Renderer? Renderer { get; init; }
    public Colour NeutralColor { get; init; }
    public Colour RedColor { get; init; }
    public Colour BlueColor { get; init; }
    public Billboard? Light1Sprite { get; init; }
    public Billboard? Light2Sprite { get; init; }
    public Animator? Animator { get; init; }

    /// <summary>
    /// Until the local player has joined a team, team 1 counts as blue.
    /// </summary>
    public static Ownership BlueTeam =>
        LocalPlayerTeamController.LocalController is { JoinedTeam: true } local ? local.Team : Ownership.Team1;

    public static Ownership RedTeam => BlueTeam.Opposite();

    public override void OnOwnershipChanged(Ownership ownership)
    {
        // Without a renderer the two light sprites keep their colour as well.
        if (Renderer is null)
            return;

        // For a local player in team 2, a line owned by team 2 takes the blue set and one owned by
        // team 1 the red; an owner that is neither gets the neutral set.
        var (materials, colour) =
            ownership == BlueTeam ? (BlueMaterials, BlueColor)
            : ownership == RedTeam ? (RedMaterials, RedColor)
            : (NeutralMaterials, NeutralColor);
        Renderer.SharedMaterials = materials;
        Light1Sprite?.Colour = colour;
        Light2Sprite?.Colour = colour;
    }

    public override void OnOffsideVisibleChanged(bool visible) => Animator?.SetBool(AnimationHash, visible);
}
