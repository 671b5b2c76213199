namespace Zarvel.Game.Hud;

/// <summary>Keeps one name tag for every player but the local one.</summary>
public sealed class UINIckDisplay : WorldMarker
{
    public required Template<UINickItem> _nickTemplate;
    public required Widget _content;
    readonly List<UINickItem> _nickObservers = [];
    readonly TagStack _stack = new();
    [Inject] Context _container = null!;

    [Subscribe]
    public void OnPlayerJoinedGame(PlayerJoinedGameEvent e)
    {
        if (e.PlayerTeamController == LocalSide.Player)
            return;

        var tag = _container.Create(_nickTemplate, _content.SceneObject);
        tag.SetPlayer(e.PlayerTeamController);
        _nickObservers.Add(tag);
    }

    [Subscribe]
    public void OnPlayerTeamIdUpdated(PlayerTeamIdUpdatedEvent e) => _nickObservers.ForEach(tag => tag.UpdataData());

    [Subscribe]
    public void OnPlayerLeftGame(PlayerLeftGameEvent e)
    {
        foreach (var tag in _nickObservers.FindAll(tag => !tag.Player.Exists()))
        {
            tag.SceneObject.Destroy();
            _nickObservers.Remove(tag);
        }
    }

    protected override void Follow(Camera camera)
    {
        foreach (var tag in _nickObservers)
        {
            tag.OnUpdate(camera);
            if (tag.IsShown)
                _stack.Add(tag);
        }

        _stack.Settle();
    }
}
