/*
 * Switches between a single view and a comparison, and passes the close click of either on as its
 * own. Set picks the view and fills it, while Show and Hide decide whether the panel is seen.
 * While it is shown, a change of the user redraws the single view from the row that Set
 * remembered.
 */
namespace Zarvel.Game.Competition;

/// <summary>The statistics panel: the player's own, or his beside another's. It starts hidden.</summary>
public sealed class UIPlayerStats : Component
{
    public required UIPlayerStatsSingle _singleView;
    public required UIPlayerStatsCompare _compareView;

    [Inject] UserRepresentation _userRepresentation = null!;
    PlayerRankingData? _playerRankingData;

    public event Action? OnCloseClick;

    public bool IsShown { get; private set; }

    protected override void OnCreated()
    {
        _singleView.OnCloseClick += RaiseClose;
        _compareView.OnCloseClick += RaiseClose;
        _userRepresentation.OnUserUpdated += OnUserUpdated;
        // IsShown rather than false, so a Show that came earlier still holds.
        SceneObject.Active = IsShown;
    }

    protected override void OnDestroyed() => _userRepresentation.OnUserUpdated -= OnUserUpdated;

    public void Set(PlayerRankingData playerRankingData, PlayerRankingData? comparePlayerRankingData)
    {
        _playerRankingData = playerRankingData;
        _singleView.SceneObject.Active = comparePlayerRankingData is null;
        _compareView.SceneObject.Active = comparePlayerRankingData is not null;
        if (comparePlayerRankingData is null)
            _singleView.Set(playerRankingData);
        else
            _compareView.Set(playerRankingData, comparePlayerRankingData);
    }

    public void Show()
    {
        SceneObject.Active = IsShown = true;

        // The name or the picture may have changed while the panel was hidden.
        OnUserUpdated();
    }

    public void Hide() => SceneObject.Active = IsShown = false;

    public void SetHeaderStyle(int teamId) => _compareView.SetHeaderStyle(teamId);

    void RaiseClose() => OnCloseClick?.Invoke();

    void OnUserUpdated()
    {
        // The active flag tells which view Set chose; a comparison is not redrawn here. Before the
        // first Set there is no row, and nothing happens.
        if (IsShown && _singleView.SceneObject.Active && _playerRankingData is not null)
            _singleView.Set(_playerRankingData);
    }
}
