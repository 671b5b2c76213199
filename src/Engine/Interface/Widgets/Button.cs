namespace Zarvel.Engine;

/// <summary>A plate that can be clicked. Not interactable it looks disabled; with its component off it merely stops listening.</summary>
public class Button : Panel, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Desktops, too, take two clicks for a double click up to so long.</summary>
    public const float DoubleClickSeconds = 0.5f;

    const float HoverInSeconds = 0.08f;
    const float HoverOutSeconds = 0.12f;
    const float PressSeconds = 0.05f;
    const float ReleaseSeconds = 0.1f;

    readonly Label? _text;
    Routine? _blending;
    bool _hovered;
    bool _pressed;

    /// <summary>With a text or an icon it lines them up in its middle; without, its children are placed by their anchors.</summary>
    public Button(ButtonStyle style, string? text = null, Sprite? icon = null, At? at = null) : base(style.Rest, at)
    {
        Style = style;
        RayTarget = true;
        if (text == null && icon == null)
            return;

        (Flow, Main, Cross, Gap) = (Flow.Row, Side.Centre, Side.Centre, style.Text.Size * 0.4f);
        if (icon != null)
            Add(Icon = new Icon(icon, style.Text.Size * 1.05f));

        if (text != null)
            Add(_text = new Label(style.Text, text));
    }

    public event Action? Clicked;

    public ButtonStyle Style { get; set => Repaint(ref field, value); }

    public bool Selected { get; set => Repaint(ref field, value); }

    /// <summary>Off where a click pays or begins a match: then it takes no second click of a double click, whatever the first has hit.</summary>
    public bool TakesDoubleClicks { get; set; } = true;

    public Label Text =>
        _text ?? throw new InvalidOperationException($"The button {SceneObject.Name} has no text: give it one, even \"\".");

    public Icon? Icon { get; }

    /// <summary>How far it has blended into its hovered look, 0 to 1.</summary>
    public float Hover { get; private set => Repaint(ref field, value); }

    public float Press { get; private set => Repaint(ref field, value); }

    /// <summary>Does what a click does, if the button can be clicked at all.</summary>
    public virtual void Click()
    {
        if (!Enabled || !CanBePressed)
            return;

        Sounds.Cue("ButtonClick");
        Clicked?.Invoke();
    }

    public void RemoveAllListeners() => Clicked = null;

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (CanBePressed)
            Sounds.Cue("ButtonHover");
        Become(hovered: CanBePressed, _pressed);
    }

    public void OnPointerExit(PointerEvent pointer) => Become(hovered: false, _pressed);

    public void OnPointerDown(PointerEvent pointer) => Become(_hovered, pressed: true);

    public void OnPointerUp(PointerEvent pointer) => Become(_hovered, pressed: false);

    public void OnPointerClick(PointerEvent pointer) => Click();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _hovered = _pressed = false;
        Hover = Press = 0;
    }

    internal override bool Draws => true;

    internal override void Paint(Brush brush)
    {
        var (look, ink) = !Interactable ? (Style.Disabled, Style.DisabledInk)
            : Selected ? (Style.Selected, Style.SelectedInk)
            : (Look.Lerp(Look.Lerp(Style.Rest, Style.Hover, Hover), Style.Pressed, Press), null);
        brush.Plate(this, look, float.Lerp(1, Style.PressedScale, Press));
        _text?.StateInk = ink;
        Icon?.StateInk = ink ?? Style.IconColour ?? Style.Text.Colour;
    }

    void Become(bool hovered, bool pressed)
    {
        (_hovered, _pressed) = (hovered, pressed);
        if (IsLive && _blending is not { IsDone: false })
            _blending = Run(Blend());
    }

    IEnumerator<Wait> Blend()
    {
        while (Hover != (_hovered ? 1 : 0) || Press != (_pressed ? 1 : 0))
        {
            Hover = Maths.MoveTowards(Hover, _hovered ? 1 : 0, Time.RealDelta / (_hovered ? HoverInSeconds : HoverOutSeconds));
            Press = Maths.MoveTowards(Press, _pressed ? 1 : 0, Time.RealDelta / (_pressed ? PressSeconds : ReleaseSeconds));
            yield return Wait.Frame;
        }
    }
}
