namespace Zarvel.Game.Hud;

/// <summary>
/// One icon for each seat of both sides, lit for the fighters who push in a zone, on a ground in the colour of its owner.
/// </summary>
public sealed class UIZoneMembers : Component
{
    /// <summary>A holder, which takes the outline colour, around the icon.</summary>
    public required Template<Panel> _memberTemplate;

    public required Widget _teamMembersPanel, _enemyMembersPanel;
    public required Panel _backgroundImage;
    public required SideColours _blue, _red, _neutral;
    Panel[] _teamMembers = [];
    Panel[] _enemyMembers = [];

    public void MakeSeats(int count) =>
        (_teamMembers, _enemyMembers) = (MakeSeats(_teamMembersPanel, count), MakeSeats(_enemyMembersPanel, count));

    public void LightSeats(int own, int enemies)
    {
        Light(_teamMembers, own, _blue);
        Light(_enemyMembers, enemies, _red);
    }

    public void ShowOwner(Ownership owner) => _backgroundImage.Colour = LocalSide.Pick(owner, _blue, _red, _neutral).Background;

    Panel[] MakeSeats(Widget row, int count)
    {
        row.SceneObject.DestroyChildren();
        return [.. Enumerable.Range(0, count).Select(_ => _memberTemplate.Create(row.SceneObject))];
    }

    void Light(Panel[] seats, int count, SideColours side)
    {
        for (var i = 0; i < seats.Length; i++)
        {
            var colours = i < count ? side : _neutral;
            seats[i].Colour = colours.Outline;
            seats[i].SceneObject.Children[0].Need<Panel>().Colour = colours.Icon;
        }
    }

    public sealed record SideColours(Colour Background, Colour Icon, Colour Outline);
}
