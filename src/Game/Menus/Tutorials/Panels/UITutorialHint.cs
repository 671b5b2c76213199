namespace Zarvel.Game.Menus;

/// <summary>A hint's card. It speaks of the controls that the player has, and adds a line of help if he takes long.</summary>
public sealed class UITutorialHint : BusComponent
{
    const float FadeSeconds = 0.2f;

    public required Label _text;
    public required Func<NavigationType, string> _words;
    public Widget? _help;
    public float _helpAfterSeconds;
    public string _sound = "Ui.Toast";

    /// <summary>Which hint this is, such as "Lean 2".</summary>
    public required string Id { get; init; }

    [Subscribe]
    public void OnNavigationTypeChanged(NavigationTypeChangedEvent e)
    {
        if (IsLive)
            _text.Text = _words(e.NavigationType);
    }

    protected override void OnEnabled()
    {
        _text.Text = _words(NavigationManager.CurrentNavigationType);
        var card = SceneObject.Need<Widget>();
        card.Alpha = 0;
        card.FadeTo(1, FadeSeconds).InRealTime();
        Sounds.Play(_sound);
        if (_help is null)
            return;

        _help.Active = false;
        this.RunAfter(_helpAfterSeconds, () => _help.Active = true);
    }
}
