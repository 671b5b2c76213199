namespace Zarvel.Game.Hud;

/// <summary>Keeps one name tag for every player but the local one.</summary>
public sealed class UINIckDisplay : WorldMarker
{
    public required Template<UINickItem> _nickTemplate;
    public required Widget _content;
    readonly List<UINickItem> _nickObservers = [];
    readonly List<UINickItem> _shown = [];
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
        _shown.Clear();
        foreach (var tag in _nickObservers)
        {
            tag.OnUpdate(camera);
            if (tag.IsShown)
                _shown.Add(tag);
        }

        // The lower one stays, and the higher one makes way upwards.
        _shown.Sort(static (a, b) => a.RestingPlace.Y.CompareTo(b.RestingPlace.Y));
        foreach (var tag in _shown)
            tag.MakeWay();
    }
}
