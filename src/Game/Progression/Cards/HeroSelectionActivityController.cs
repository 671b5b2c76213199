namespace Zarvel.Game.Progression;

/// <summary>Shows the hero selection for as long as it is enabled, and tells the match when the player has closed it.</summary>
public sealed class HeroSelectionActivityController : BusComponent
{
    public const string ActivityPath = "UI/Activities/CharacterSelectionActivity";

    [Inject] ActivityManager _activityManager = null!;
    CharacterSelectionActivity? _activity;

    /// <summary>Shop and selection are one view to the player, so what closes the one closes the other.</summary>
    [Subscribe]
    public void OnCloseShop(LocalCloseShopEvent e)
    {
        _activity?.OnBack();

        // In the frame of a tap it refuses.
        if (_activity is not null)
            this.RunNextFrame(() => _activity?.OnBack());
    }

    /// <summary>In the frame in which it was closed the display has not let go of it yet, and will not enable it again.</summary>
    [Subscribe]
    public void OnOpenShop(LocalOpenShopEvent e)
    {
        if (IsLive && _activity is null)
            Open();
    }

    protected override void OnEnabled() => Open();

    protected override void OnDisabled()
    {
        if (Release() is { SceneObject.IsDoomed: false } open)
            open.ForceQuit();
    }

    void Open()
    {
        _activity = _activityManager.Create<CharacterSelectionActivity>(ActivityPath);
        _activity.OnClosed += OnClosed;
    }

    void OnClosed()
    {
        Release();
        Post(new HeroSelectionClosedEvent());
    }

    CharacterSelectionActivity? Release()
    {
        var activity = _activity;
        _activity = null;
        activity?.OnClosed -= OnClosed;
        return activity;
    }
}
