namespace Zarvel.Game.Competition;

/// <summary>One row of a rank list. During a climb it shows another place and fame than its data holds.</summary>
public sealed class LeagueRankListItem : Component
{
    public const int AdvancingPlaces = 3;

    public required Label _playerNameText;
    public required Label _fameText;
    public required Label _rankText;
    public required Picture _avatar;
    public required Widget _advancingArrow;
    public required Widget _gold;
    public required Widget _silver;
    public required Widget _bronze;
    public required Widget _normalBg;
    public required Widget _myBg;
    public required Widget _advancingBg;
    public required Widget _myAdvancingBg;
    public required Widget _firstPlace;
    public required Widget _secondPlace;
    public required Widget _thirdPlace;
    public UIRankingLootBox? _uiLootBox;

    [Inject] AvatarListSO _avatarList = null!;

    public PlayerRankingData PlayerRankingData { get; private set; } = new();
    public int VisibleRank { get; private set; }
    public int VisibleFame { get; private set; }
    public bool IsMyUser { get; private set; }
    public Widget RectTransform => field ??= SceneObject.Need<Widget>();

    public void Set(PlayerRankingData row)
    {
        PlayerRankingData = row;
        _avatar.Sprite = _avatarList.GetSprite(row.User.AvatarId);
        _playerNameText.Set($"{row.ShownName}");
        SetVisibleFame(row.Ranking.Stats.Fame);
        SetVisibleRank(row.Ranking.Rank);
    }

    /// <summary>As the end screens show the player: his own row, without a box.</summary>
    public void SetAlone(PlayerRankingData row)
    {
        Set(row);
        MarkAsMyUser(true);
        SetVisibleReward(false);
    }

    public void SetVisibleRank(int rank)
    {
        VisibleRank = rank;
        _rankText.Text = "#" + StringFormat.FormatWithCommas(rank);
        SetCup(rank);
        RefreshColor();
    }

    public void SetVisibleFame(int fame)
    {
        VisibleFame = fame;
        _fameText.Text = RankingRows.FormatFame(fame);
    }

    public void MarkAsMyUser(bool isMyUser)
    {
        IsMyUser = isMyUser;
        RefreshColor();
    }

    public void RefreshColor()
    {
        var advancing = VisibleRank <= AdvancingPlaces;
        (_normalBg.Active, _advancingBg.Active) = (!IsMyUser && !advancing, !IsMyUser && advancing);
        (_myBg.Active, _myAdvancingBg.Active) = (IsMyUser && !advancing, IsMyUser && advancing);
        (_firstPlace.Active, _secondPlace.Active, _thirdPlace.Active) = (VisibleRank == 1, VisibleRank == 2, VisibleRank == 3);
    }

    public void SetCup(int rank) =>
        (_gold.Active, _silver.Active, _bronze.Active, _rankText.Active) = (rank == 1, rank == 2, rank == 3, rank > AdvancingPlaces);

    public void SetVisibleReward(bool visible) => _uiLootBox?.SceneObject.Active = visible;

    public void SetLootBoxRarity(LootBoxRarity rarity) => _uiLootBox?.SetLootBoxRarity(rarity);

    public void ShowAdvancingArrow(bool shown) => _advancingArrow.Active = shown;

    /// <summary>A box belongs to the place and not to who holds it, so it stays behind when the row moves.</summary>
    public void MakeTicketIndependent(Widget parent) => _uiLootBox?.SceneObject.Need<Widget>().FloatOver(parent);
}
