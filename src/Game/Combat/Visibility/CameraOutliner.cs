/*
 * When the local player joins a team, the camera's outline mask is set from that team's id and the
 * outline found among his children is disabled. His CharacterLoadedEvent repeats the disabling for
 * each model that loads later.
 */
namespace Zarvel.Game.Combat;

/// <summary>Has the match's camera draw the outlines that are meant for the local player's team.</summary>
public sealed class CameraOutliner : BusComponent
{
    PlayerTeamController? _playerTeamController;

    Camera Outliner => field ??= SceneObject.Need<Camera>();

    [Subscribe]
    public void OnPlayerJoinedTeam(PlayerJoinedTeamEvent e)
    {
        if (e.PlayerTeamController != LocalSide.Player)
            return;

        // Unsubscribing first keeps the handler attached once when he joins again.
        _playerTeamController?.CharacterLoadedEvent -= OnCharacterLoaded;
        _playerTeamController = e.PlayerTeamController;
        _playerTeamController.CharacterLoadedEvent += OnCharacterLoaded;
        Outliner.OutlineMask = LayerMask.Of(e.TeamId);
        SwitchOffSpareOutline();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _playerTeamController?.CharacterLoadedEvent -= OnCharacterLoaded;
    }

    void OnCharacterLoaded(PlayerModelContainer model) => SwitchOffSpareOutline();

    void SwitchOffSpareOutline() => _playerTeamController?.Get<Outline>(In.Children, inactive: true)?.Enabled = false;
}
