namespace Zarvel.Game.Hud;

/// <summary>The ball on the replay's map, in the colour of the side that has it.</summary>
public sealed class ReplayBall : ReplayMarker
{
    public required Graphic _teamColorImage;
    public Colour _neutralTeamColor = Colour.Yellow, _redTeamColor = Colour.Red, _blueTeamColor = Colour.Blue;

    /// <param name="teamId">1 for the local side.</param>
    public void SetTeam(int teamId) =>
        _teamColorImage.Colour = teamId switch { 1 => _blueTeamColor, 2 => _redTeamColor, _ => _neutralTeamColor };
}
