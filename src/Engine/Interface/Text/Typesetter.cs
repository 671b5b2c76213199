namespace Zarvel.Engine;

/// <summary>Sets the lines of a laid-out label into its rectangle.</summary>
readonly ref struct Typesetter(Label label, Brush brush)
{
    const char Dots = '…';

    readonly float _shrink = label.Shrink;

    public void Paint()
    {
        // All halos go first, or each would darken the letter before it.
        if (label.Style.Halo.Radius > 0)
            PaintLines(halos: true);

        PaintLines(halos: false);
    }

    void PaintLines(bool halos)
    {
        var area = label.OwnArea;
        var top = area.Max.Y - (area.Size.Y - label.ContentHeight(area.Size.X) * _shrink) * label.AlignY.Share();
        foreach (var line in label.Lines)
        {
            var height = line.Size * _shrink * label.Style.LineHeight;
            var baseline = top - (height + line.Size * _shrink * Typeface.CapitalHeight) / 2;
            var cut = label.Ellipsis && line.Width * _shrink > area.Size.X + TextLine.Tolerance;
            var left = cut ? area.Min.X : area.Min.X + (area.Size.X - line.Width * _shrink) * label.Align.Share();
            PaintLine(line, brush.OnPixelRow(new Vector2(left, baseline)), cut ? area.Max.X : float.PositiveInfinity, halos);
            top -= height;
        }
    }

    void PaintLine(TextLine line, Vector2 pen, float right, bool halos)
    {
        foreach (ref readonly var letter in label.Letters[line.First..line.End])
        {
            if (float.IsFinite(right) && pen.X + (letter.Advance + Typeface.Of(letter.Face).Advance(Dots) * letter.Size) * _shrink > right)
            {
                brush.Letter(label, letter with { Code = Dots, Icon = null }, pen, _shrink, halos);
                return;
            }

            brush.Letter(label, letter, pen, _shrink, halos);
            pen.X += letter.Advance * _shrink;
        }
    }
}
