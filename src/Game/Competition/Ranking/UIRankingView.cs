namespace Zarvel.Game.Competition;

/// <summary>A ranking that is browsed row by row, each with its statistics and its fighter in a room behind the menu.</summary>
public abstract class UIRankingView : Component
{
    public required UIPlayerStats _playerStats;
    public required Label _previousRankText;
    public required Label _nextRankText;
    public required Button _showStatsButton;
    public required Button _rankListButton;

    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] CharacterPreviewManager _characterPreviewManager = null!;

    /// <summary>The row that is shown now, and whether it is the player's own.</summary>
    public event Action<PlayerRankingData, bool>? OnVisibleRankChanged;

    protected string? UserId => _userRepresentation.User.Id;

    // The two views share their buttons, so only the one that is shown listens.
    protected override void OnEnabled()
    {
        _playerStats.OnCloseClick += HideStats;
        _showStatsButton.Clicked += ShowStats;
        _rankListButton.Clicked += OpenRankList;
    }

    protected override void OnDisabled()
    {
        _playerStats.OnCloseClick -= HideStats;
        _showStatsButton.Clicked -= ShowStats;
        _rankListButton.Clicked -= OpenRankList;
    }

    /// <summary>Steps to the next worse place, if there is one.</summary>
    public abstract void Previous();

    public abstract void Next();

    public abstract void GoToMyUserRank();

    protected abstract void OpenRankList();

    /// <summary>Shows a row between the names of its neighbours; that of another player is compared with the player's own.</summary>
    protected void ShowRow(PlayerRankingData row, PlayerRankingData own, string? previous, string? next, string room)
    {
        var isOwn = row.User.Id == UserId;
        if (isOwn)
            HideStats();
        else
            ShowStats();
        _playerStats.Set(own, isOwn ? null : row);
        _characterPreviewManager.Load(new PlayerPreviewRequest(room, isOwn));
        OfferStep(_previousRankText, previous);
        OfferStep(_nextRankText, next);
        OnVisibleRankChanged?.Invoke(row, isOwn);
    }

    /// <summary>At either end of the table there is nobody to step to.</summary>
    static void OfferStep(Label place, string? neighbour)
    {
        place.Text = neighbour ?? "";
        place.Get<Button>(In.Parents)?.Interactable = neighbour is not null;
    }

    void ShowStats()
    {
        _playerStats.Show();
        _showStatsButton.Active = false;
    }

    void HideStats()
    {
        _playerStats.Hide();
        _showStatsButton.Active = true;
    }
}
