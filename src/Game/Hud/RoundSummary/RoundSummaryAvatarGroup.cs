namespace Zarvel.Game.Hud;

/// <summary>One slot for an avatar in the round's summary.</summary>
public sealed record BreakAvatar(Widget RectTransform, Picture AvatarImage);

/// <summary>A row of avatars at one place of a side's front.</summary>
public sealed class RoundSummaryAvatarGroup : Component
{
    [Inject] AvatarListSO _avatarList = null!;
    readonly List<UserAvatarItem> _userItems = [];

    public required IReadOnlyList<BreakAvatar> Items { get; init; }

    /// <summary>The slots in use.</summary>
    public IReadOnlyList<UserAvatarItem> UserItems => _userItems;

    /// <summary>Those for whom there is no slot are left out.</summary>
    public void Show(IEnumerable<User> users)
    {
        foreach (var (slot, user) in Items.Zip(users))
        {
            _userItems.Add(new(slot, user));
            slot.AvatarImage.Sprite = _avatarList.GetSprite(user.AvatarId);
            (slot.RectTransform.Active, slot.RectTransform.Alpha) = (true, 1);
        }
    }

    public void Hide()
    {
        foreach (var slot in Items)
            slot.RectTransform.Active = false;
        _userItems.Clear();
    }

    public void SetItemsCanvasGroupAlpha(float alpha)
    {
        foreach (var slot in Items)
            slot.RectTransform.Alpha = alpha;
    }

    protected override void OnCreated() => Hide();

    /// <summary>A slot and who stands in it.</summary>
    public sealed record UserAvatarItem(BreakAvatar BreakAvatar, User User);
}
