namespace Zarvel.Game.Services;

/// <summary>One of a row of choices on the settings screen; its button's style has the colours of the active one.</summary>
public abstract class UISettingsButtonBase : Component
{
    Button Button => field ??= SceneObject.Need<Button>();

    protected override void OnCreated() => Button.Clicked += OnPressButton;

    public virtual void SetText(string text) => Button.Text.Text = text;

    public virtual void SetStatus(bool active) => Button.Selected = active;

    public abstract void OnPressButton();
}

/// <summary>Selects a category of weapons.</summary>
public sealed class UISettingsCategoryButton : UISettingsButtonBase
{
    public required WeaponSettingsSO.WeaponCategory _category;

    public override void OnPressButton() => Post(new UICategorySelectRequestEvent(_category));
}

/// <summary>Selects one weapon of the category, or all of them.</summary>
public sealed class UISettingsWeaponButton : UISettingsButtonBase
{
    public WeaponSettingsSO.WeaponType _weapon;

    public override void OnPressButton() => Post(new UIWeaponSelectRequestEvent(_weapon));
}

/// <summary>Makes the button that it sits on scroll to a section.</summary>
public sealed class UISettingsButton : Component
{
    public required SettingsSegment _destination;

    protected override void OnCreated() => SceneObject.Need<Button>().Clicked += ScrollToSegment;

    public void ScrollToSegment() => Post(new UISettingsScrollToEvent(_destination));
}

/// <summary>Makes the button that it sits on open the settings.</summary>
public sealed class UISettingsButtonEvents : Component
{
    [Inject] ActivityManager _activityManager = null!;

    protected override void OnCreated() => SceneObject.Need<Button>().Clicked += () => SetSettingsPanel(true);

    public void SetSettingsPanel(bool status) => _activityManager.Create(ActivityNames.InputSettings);
}
