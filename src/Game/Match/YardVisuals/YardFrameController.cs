namespace Zarvel.Game.Match;

/// <summary>Looks after one element a fight zone, counted as the local player sees the line: index 0 is at his own end.</summary>
public abstract class YardFrameController<TElement> : BusComponent where TElement : Component
{
    [Inject] protected YardModeManager YardModeManager { get; private set; } = null!;

    /// <summary>Neutral until the local player has a team; so long the order is team 1's.</summary>
    protected Ownership LocalPlayerOwnership { get; private set; }

    protected List<TElement> Elements { get; } = [];

    protected IReadOnlyList<YardZone> YardZones => LocalPlayerOwnership == Ownership.Team2
        ? YardModeManager.ZonesFromTeam2Side(includeBase: false)
        : YardModeManager.ZonesFromTeam1Side(includeBase: false);

    /// <summary>The first zone that the local team does not own; -1 if it owns all.</summary>
    protected int NextZoneIndex
    {
        get
        {
            for (var i = 0; i < YardZones.Count; i++)
            {
                if (YardZones[i].Ownership != LocalPlayerOwnership)
                    return i;
            }

            return -1;
        }
    }

    protected override void OnCreated()
    {
        TakeElements();
        base.OnCreated();
    }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        LocalPlayerOwnership = (Ownership)e.TeamId;
        TakeElements();
        Refresh();
    }

    protected abstract void Refresh();

    void TakeElements()
    {
        Elements.Clear();
        SceneObject.GetAll(Elements, In.Children, inactive: true);
        if (LocalPlayerOwnership == Ownership.Team2)
            Elements.Reverse();
    }
}
