namespace Zarvel.Engine;

/// <summary>One line of text that the player can type into after a click.</summary>
public sealed class TextInput : Button, IFrameStep
{
    const float BlinkSeconds = 1;

    readonly Label _shown;
    readonly Panel _caret, _selection;

    /// <summary>While it has the focus it wears the style's selected look.</summary>
    public TextInput(ButtonStyle style, At? at = null) : base(style, at: at)
    {
        (Flow, Cross, Clips) = (Flow.Row, Side.Centre, true);
        Add(_shown = new Label(style.Text));
        Add(_caret = new Panel(style.IconColour ?? style.Text.Colour, At.Sized(2, style.Text.Size * 1.1f)) { Active = false });
        _shown.Add(_selection = new Panel(_caret.Colour.WithAlpha(0.35f), At.Fill(-3)) { Active = false });
        Clicked += Focus;
    }

    /// <summary>Raised for each edit by the player, never when code sets the value.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised when Enter, Escape or a click elsewhere ends the edit.</summary>
    public event Action<string>? Ended;

    public int MaxLength { get; set; } = 64;

    public string Value
    {
        get;
        set
        {
            field = value;
            _shown.Set($"{value}");
        }
    } = "";

    public void Focus() => (Selected, _caret.Active, _selection.Active) = (true, true, false);

    /// <summary>Takes the focus with the whole text marked, so that typing replaces it.</summary>
    public void SelectAll()
    {
        Focus();
        _selection.Active = Value != "";
    }

    public void FrameStep()
    {
        if (!Selected)
            return;

        _caret.Alpha = Time.RealNow % BlinkSeconds < BlinkSeconds * 0.6f ? 1 : 0;
        for (var i = 0; i < Controls.Typed.Count; i++)
            Take(Controls.Typed[i]);

        var clickedElsewhere = Controls.Pressed("MouseLeft") && !ScreenRect.Contains(Cursor.Position);
        if (!clickedElsewhere && !Controls.Pressed("Enter") && !Controls.Pressed("Escape"))
            return;

        Selected = _caret.Active = _selection.Active = false;
        Ended?.Invoke(Value);
    }

    void Take(char letter)
    {
        var kept = _selection.Active ? "" : Value;
        if (letter == '\b' && Value.Length > 0)
            Value = kept == "" ? "" : kept[..^1];
        else if (!char.IsControl(letter) && Typeface.Of(_shown.Style.Face).Has(letter) && kept.Length < MaxLength)
            Value = kept + letter;
        else
            return;

        _selection.Active = false;
        Changed?.Invoke(Value);
    }
}
