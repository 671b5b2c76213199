/*
 * Adds one portrait for each player it has not met yet, and puts the local player's at the front.
 * The list of known players is what prevents a second portrait when the same player is offered
 * again.
 */
namespace Zarvel.Game.Hud;

/// <summary>The row of one side's portraits.</summary>
public sealed class UITeamAvatars : Component
{
    public required Template<UIAvatar> _avatarTemplate;
    public Template<UIAvatar>? _localAvatarTemplate;
    public required Widget _content;
    readonly List<PlayerTeamController> _players = [];
    [Inject] Context _container = null!;

    public void TryToAddUIPlayer(PlayerTeamController player)
    {
        if (_players.Contains(player))
            return;

        _players.RemoveAll(known => !known.Exists());
        _players.Add(player);
        var isLocal = player == LocalSide.Player;
        // The local player's template is optional, and without it he gets the common one.
        var avatar = _container.Create(isLocal ? _localAvatarTemplate ?? _avatarTemplate : _avatarTemplate, _content.SceneObject);
        avatar.InitData(player);
        if (isLocal)
            avatar.SetAsMainPlayer();
    }

    /// <summary>Their players stay known, and get no portrait again.</summary>
    public void DestroyAll() => _content.SceneObject.DestroyChildren();
}
