namespace Zarvel.Game.Progression;

/// <summary>The part of the details page that belongs to one item: its modes and what they ask for.</summary>
public sealed class WeaponDetailsItem : Component
{
    public required WeaponDetailsWeaponIdentifier _identifier;
    public required bool _autoShowPlaybackOnUnlock;
    public UIUnlockView? _primary;
    public UIUnlockView? _secondary;
    bool _shown;

    public WeaponDetailsWeaponIdentifier Identifier => _identifier;

    public bool AutoShowPlaybackOnUnlock => _autoShowPlaybackOnUnlock;

    public void Show() => SceneObject.Active = _shown = true;

    public void Hide() => SceneObject.Active = _shown = false;

    public void ShowPlayback(bool primary, bool delayCloseButtons) => (primary ? _primary : _secondary)?.ShowPlayback(delayCloseButtons);

    protected override void OnCreated() => SceneObject.Active = _shown;
}
