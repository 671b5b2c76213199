namespace Zarvel.Game.Match;

/// <summary>Gives each offside line its owner and its marker, from the owners of the zones.</summary>
public sealed class YardZoneOffsideLinesController : YardFrameController<YardZoneOffsideLine>
{
    /// <summary>From the local team's end.</summary>
    public IReadOnlyList<YardZoneOffsideLine> VisualizerLines => Elements;

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e) => RefreshLines();

    public void RefreshLines()
    {
        if (LocalPlayerOwnership == Ownership.Neutral)
            SpectatorRefreshLines();
        else
            PlayerRefreshLines();
    }

    public void PlayerRefreshLines()
    {
        var (enemy, next) = (LocalPlayerOwnership.Opposite(), NextZoneIndex);
        for (var i = 0; i < YardZones.Count; i++)
        {
            var owner = YardZones[i].Ownership;
            var isOwn = owner == LocalPlayerOwnership;
            if (i == next)
                Elements.ElementAtOrDefault(i - 1)?.SetOwnership(owner);
            SetLine(i, !isOwn && OwnerOf(i + 1) == enemy ? enemy : owner, offside: !isOwn);
        }
    }

    public void SpectatorRefreshLines()
    {
        SetBlueProgress();
        SetRedProgress();
    }

    /// <summary>Gives team 1 the lines after its zones and makes all others neutral. Returns how many it got.</summary>
    public int SetBlueProgress()
    {
        var given = 0;
        for (var i = 0; i < Elements.Count; i++)
        {
            var isBlue = OwnerOf(i) == Ownership.Team1;
            SetLine(i, isBlue ? Ownership.Team1 : Ownership.Neutral, offside: !isBlue);
            given += isBlue ? 1 : 0;
        }

        return given;
    }

    /// <summary>Gives team 2 the lines before its zones. Returns how many it got.</summary>
    public int SetRedProgress()
    {
        var given = 0;
        for (var i = Elements.Count - 2; i >= 0; i--)
        {
            if (OwnerOf(i + 1) != Ownership.Team2)
                continue;

            SetLine(i, Ownership.Team2, offside: false);
            given++;
        }

        return given;
    }

    protected override void Refresh()
    {
        RefreshLines();
        foreach (var line in Elements)
            line.RepeatOwnership();
    }

    Ownership? OwnerOf(int zone) => YardZones.ElementAtOrDefault(zone)?.Ownership;

    void SetLine(int index, Ownership owner, bool offside)
    {
        var line = Elements.ElementAtOrDefault(index);
        line?.SetOffside(offside);
        line?.SetOwnership(owner);
    }
}
