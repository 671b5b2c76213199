namespace Zarvel.Game.Hud;

/// <summary>The yard's zones as a row of tiles.</summary>
public sealed class UIZonePanel : Component
{
    public required Widget _layout;
    public required Template<UiPillartItem> _tileTemplate;
    public required Colour _backgroundNeutralTeam;
    readonly List<UiPillartItem> _leftZones = [];
    int _team1 = 1;
    int _team2 = -1;

    /// <summary>Only the first call makes tiles.</summary>
    public void InitData(int zoneCount)
    {
        if (_leftZones.Count > 0)
            return;

        for (var i = 0; i < zoneCount; i++)
        {
            _leftZones.Add(_tileTemplate.Create(_layout.SceneObject));
            _leftZones[i].SetBackgrundColor(_backgroundNeutralTeam);
        }
    }

    public void TakeOver(int zoneIndex) => Tile(zoneIndex)?.AnimateOn();

    public void LooseOwnershipAnimation(int zoneIndex) => Tile(zoneIndex)?.AnimateOFF();

    public void UpdateZone(int zoneIndex, Ownership team) =>
        Tile(zoneIndex)?.SetProgress(team switch { Ownership.Team1 => _team1, Ownership.Team2 => _team2, _ => 0 });

    /// <summary>Outlines the one zone that is to be taken next.</summary>
    public void MarkNext(int zoneIndex)
    {
        for (var i = 0; i < _leftZones.Count; i++)
            _leftZones[i]._outlineImage.Enabled = i == zoneIndex;
    }

    public void SetReverseArrangement(bool reverse) => _layout.Reverse = reverse;

    /// <summary>The progress that the zones of each team are given, whose sign chooses the colour.</summary>
    public void SetTeamColors(int team1, int team2) => (_team1, _team2) = (team1, team2);

    public void ResetState()
    {
        foreach (var tile in _leftZones)
        {
            tile.SetProgress(0);
            tile.StopAnimation();
        }
    }

    UiPillartItem? Tile(int index) => _leftZones.ElementAtOrDefault(index);
}
