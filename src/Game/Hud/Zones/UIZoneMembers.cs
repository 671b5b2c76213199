namespace Zarvel.Game.Hud;

/// <summary>
/// One icon for each seat of both sides, lit for the fighters who push in a zone, on a ground in the colour of its owner.
/// </summary>
public class UIZoneMembers : Component
{
    /// <summary>A holder, which takes the outline colour, around the icon.</summary>
    public required Template<Panel> _memberTemplate;

    public required Widget _teamMembersPanel, _enemyMembersPanel;
    public required Panel _backgroundImage;
    public required SideColours _blue, _red, _neutral;
    public required int TeamCount;
    Panel[] _teamMembers = [];
    Panel[] _enemyMembers = [];

    public void RefreshMembersCount() => (_teamMembers, _enemyMembers) = (MakeSeats(_teamMembersPanel), MakeSeats(_enemyMembersPanel));

    public void UpdateTeamMembersVisuals(YardZone fightZone)
    {
        var (own, enemies) = LocalSide.Sort(fightZone.MembersCount(Ownership.Team1), fightZone.MembersCount(Ownership.Team2));
        Light(_teamMembers, own, _blue);
        Light(_enemyMembers, enemies, _red);
    }

    public void UpdateBackgGroundVisuals(YardZone fightZone) =>
        _backgroundImage.Colour = LocalSide.Pick(fightZone.Ownership, _blue, _red, _neutral).Background;

    Panel[] MakeSeats(Widget row)
    {
        row.SceneObject.DestroyChildren();
        return [.. Enumerable.Range(0, TeamCount).Select(_ => _memberTemplate.Create(row.SceneObject))];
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
