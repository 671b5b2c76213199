/*
 * Two separate events drive this panel: a completed take-over writes the name, and the game phase
 * shows or hides it. The text therefore waits unseen until the interlude and stays until the next
 * take-over replaces it.
 */
namespace Zarvel.Game.Hud;

/// <summary>In the interlude: the name of the side that has completed a take-over.</summary>
public sealed class UIRoundFinishedPanel : BusComponent
{
    public required Label _messege;
    public required Widget _messegeObject;
    public required Colour _blueTeamColor, _redTeamColor;

    [Subscribe]
    public void OnZoneTakeOverCompletedByTeam(ZoneTakeOverCompletedByTeamEvent e)
    {
        // Red is only the team opposite the local side; any other value reads as Blue.
        var (colour, name) = e.Team == LocalSide.Team.Opposite() ? (_redTeamColor, "Red") : (_blueTeamColor, "Blue");
        _messege.Text = $"<color={colour}> {name} </color>";
    }

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e) => _messegeObject.Active = e.GamePhase == GamePhase.Interlude;

    protected override void OnCreated()
    {
        _messegeObject.Active = false;
        base.OnCreated();
    }
}
