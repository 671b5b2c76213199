using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>Text with tags. It owns its characters, so setting what it already shows costs nothing and allocates nothing.</summary>
public sealed class Label : Graphic
{
    readonly List<char> _characters = [];
    readonly List<Letter> _letters = [];
    readonly List<TextLine> _lines = [];
    string? _text;
    bool _needsReading = true;
    float _naturalWidth;
    float _brokenAt;

    public Label(TextStyle style, string text = "", At? at = null, bool wrap = false, Side align = Side.Start) : base(at)
    {
        Style = style;
        Wrap = wrap;
        Align = align;
        Text = text;
    }

    /// <summary>Raised whenever the text has become another.</summary>
    public event Action? TextChanged;

    /// <summary>Setting it also sets the colour.</summary>
    public TextStyle Style
    {
        get;
        set
        {
            _needsReading = true;
            Colour = value.Colour;
            Relayout(ref field, value);
        }
    }

    /// <summary>The markup. What a player wrote goes through <c>Set($"{name}")</c> instead.</summary>
    public string Text
    {
        get => _text ??= new string(CollectionsMarshal.AsSpan(_characters));
        set => SetMarkup(value);
    }

    public bool Wrap { get; set => Relayout(ref field, value); }

    public Side Align { get; set => Repaint(ref field, value); }

    public Side AlignY { get; set => Repaint(ref field, value); } = Side.Centre;

    /// <summary>A line that is too long ends in "…".</summary>
    public bool Ellipsis { get; set => Repaint(ref field, value); }

    /// <summary>A line that is too long is drawn smaller, down to this part of its size.</summary>
    public float ShrinksTo { get; set => Repaint(ref field, value); } = 1;

    /// <summary>Whether the text reaches past its rectangle, after all that it may do to fit.</summary>
    public bool Overflows
    {
        get
        {
            var room = Extent + new Vector2(1, Style.Size * 0.3f);
            return ContentHeight(Given.X) > room.Y || (!Wrap && !Ellipsis && _naturalWidth * Shrink > room.X);
        }
    }

    internal ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    internal ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    internal float Shrink => Wrap || _naturalWidth <= Given.X ? 1 : Math.Max(Given.X / _naturalWidth, ShrinksTo);

    /// <summary>A text that reads as it stands, whatever tags it holds, for putting into markup.</summary>
    public static string Plain(string text) => text.Replace('<', LabelText.PlainBracket);

    public void Set(ref LabelText text)
    {
        SetMarkup(text.Text);
        text.Release();
    }

    public void Set(long number) => Set($"{number}");

    public void SetMarkup(ReadOnlySpan<char> markup)
    {
        if (markup.SequenceEqual(CollectionsMarshal.AsSpan(_characters)))
            return;

        _characters.Clear();
        _characters.AddRange(markup);
        _text = null;
        _needsReading = true;
        Mark(layout: true);
        TextChanged?.Invoke();
    }

    internal override float ContentWidth()
    {
        if (!_needsReading)
            return _naturalWidth;

        _needsReading = false;
        new Markup(Style, _letters).Read(CollectionsMarshal.AsSpan(_characters));
        BreakAt(float.PositiveInfinity);
        _naturalWidth = 0;
        foreach (var line in Lines)
            _naturalWidth = Math.Max(_naturalWidth, line.Width);

        return _naturalWidth;
    }

    internal override float ContentHeight(float width)
    {
        var room = ContentWidth() > width && Wrap ? width : float.PositiveInfinity;
        if (room != _brokenAt)
            BreakAt(room);

        float sizes = 0;
        foreach (var line in Lines)
            sizes += line.Size;

        return sizes * Style.LineHeight;
    }

    internal override void Paint(Brush brush) => new Typesetter(this, brush).Paint();

    void BreakAt(float room)
    {
        _brokenAt = room;
        TextLine.Break(Letters, room, Style.Size, _lines);
    }
}
