namespace Zarvel.Engine;

/// <summary>Turns the plates, letters, icons and pictures of one widget after another into quads.</summary>
sealed class Brush(GlyphAtlas atlas, IPictures? pictures)
{
    const float NoCut = 1e5f;

    /// <summary>Glows and halos reach this far, in units, past a rectangle that is masked away.</summary>
    const float CullMargin = 32;

    Widget _widget = null!;
    QuadList _list = null!;

    public void Paint(Widget widget, QuadList list)
    {
        (_widget, _list) = (widget, list);
        if (widget.Clip == Area.Everywhere || widget.OwnArea.Grown(CullMargin).Through(widget.Matrix).Overlaps(widget.Clip))
            widget.Paint(this);
    }

    /// <summary>Moves a baseline onto the nearest edge between two rows of pixels, which keeps small text sharp.</summary>
    public Vector2 OnPixelRow(Vector2 point)
    {
        ref var matrix = ref _widget.Matrix;
        if (matrix.M12 != 0 || matrix.M22 == 0 || _widget.ShownMark != null)
            return point;

        var y = point.Y * matrix.M22 + matrix.M32;
        return point with { Y = point.Y + (MathF.Round(y) - y) / matrix.M22 };
    }

    public void Plate(Panel panel, in Look look, float scale = 1)
    {
        var ink = panel.Ink;
        if (!look.IsVisible || panel.Fill <= 0 || ink.A <= 0)
            return;

        var quad = Begin(QuadKind.Plate, panel.OwnArea);
        quad.Half *= scale;
        quad.ColourA = Pack(look.A * ink);
        quad.ColourB = Pack(look.B * ink);
        quad.EdgeColour = Pack(look.EdgeColour * ink);
        quad.GlowColour = Pack(look.GlowColour * ink);
        (quad.EdgeWidth, quad.GlowRadius, quad.Shading) = (look.EdgeWidth, look.GlowRadius, (float)look.Shading);
        Shape(ref quad, look);
        AddFilled(ref quad, panel, quad.Half with { X = quad.Half.X - Math.Abs(look.Slope) * quad.Half.Y });
    }

    public void Icon(Picture picture, IconShape icon)
    {
        var area = picture.OwnArea;
        var height = Math.Min(area.Size.Y, area.Size.X / icon.Aspect);
        var half = new Vector2(icon.Aspect, 1) * height / 2;
        var quad = Glyph(atlas.Cell(icon), area.Centre - half, height, picture.Ink, picture.Ink);
        AddHalo(ref quad, picture.Halo, picture.Ink.A);
        quad.Grey = picture.Grey;
        AddFilled(ref quad, picture, half);
    }

    public void Picture(Picture picture, Sprite sprite)
    {
        if (pictures == null || !pictures.Find(sprite.Name, out var cell))
            return;

        var area = picture.OwnArea.Grown(-picture.Look.EdgeWidth);
        var (wide, high) = (area.Size.X / cell.Aspect, area.Size.Y);
        var whole = new Vector2(cell.Aspect, 1) * (picture.Covers ? Math.Max(wide, high) : Math.Min(wide, high));
        var shown = Vector2.Min(whole, area.Size);
        var quad = Begin(QuadKind.Picture, new Area(area.Centre - shown / 2, area.Centre + shown / 2));
        var crop = new Vector2(cell.Uv.Z - cell.Uv.X, cell.Uv.W - cell.Uv.Y) * (Vector2.One - shown / whole) / 2;
        quad.Uv = cell.Uv + new Vector4(crop.X, crop.Y, -crop.X, -crop.Y);
        quad.ColourA = quad.ColourB = Pack(picture.Ink);
        quad.Grey = picture.Grey;
        Shape(ref quad, picture.Look);
        AddFilled(ref quad, picture, quad.Half);
    }

    public void Letter(Label label, in Letter letter, Vector2 pen, float shrink, bool halo)
    {
        if (letter.Code == ' ')
            return;

        var size = letter.Size * shrink;
        if (letter.Icon != null)
        {
            pen.Y += size * (Typeface.CapitalHeight - Markup.IconHeight) / 2;
            size *= Markup.IconHeight;
        }

        var ink = label.Ink;
        var top = letter.Colour is { } own ? own with { A = own.A * ink.A } : ink;
        var foot = letter.Colour == null && label.Style.Foot is { } lower ? lower with { A = lower.A * ink.A } : top;
        var cell = letter.Icon != null ? atlas.Cell(letter.Icon) : atlas.Cell(letter.Face, letter.Code);
        var quad = halo ? Glyph(cell, pen, size, default, default) : Glyph(cell, pen, size, top, foot);
        if (halo)
            AddHalo(ref quad, label.Style.Halo, top.A);

        _list.Add(quad);
    }

    Quad Glyph(in GlyphCell cell, Vector2 pen, float size, Colour top, Colour foot)
    {
        var quad = Begin(QuadKind.Glyph, new Area(pen + cell.Bounds.Min * size, pen + cell.Bounds.Max * size));
        quad.Uv = cell.Uv;
        quad.ColourA = Pack(top);
        quad.ColourB = Pack(foot);

        // A glyph has no corners; the shader reads from here how many units its distances reach.
        quad.Corners.X = cell.Reach * size;
        return quad;
    }

    void AddHalo(ref Quad glyph, Halo halo, float alpha)
    {
        glyph.GlowColour = Pack(halo.Colour with { A = halo.Colour.A * alpha });
        glyph.GlowRadius = Math.Min(halo.Radius, glyph.Corners.X * 0.95f);
    }

    Quad Begin(QuadKind kind, Area area) => new()
    {
        Kind = (float)kind,
        Centre = Vector2.Transform(area.Centre, _widget.Matrix),
        Half = area.Size / 2,
        AxisX = new Vector2(_widget.Matrix.M11, _widget.Matrix.M12),
        AxisY = new Vector2(_widget.Matrix.M21, _widget.Matrix.M22),
        CutDistance = NoCut,
        Clip = _widget.Clip,
    };

    static void Shape(ref Quad quad, in Look look)
    {
        var most = new Vector4(Math.Max(Math.Min(quad.Half.X, quad.Half.Y), 0));
        quad.Corners = Vector4.Clamp(look.Corners, -most, most);
        quad.Slope = look.Slope;
    }

    void AddFilled(ref Quad quad, Panel panel, Vector2 half)
    {
        if (panel.Fill <= 0)
            return;

        if (panel.Fill < 1 && panel.FillFrom >= FillFrom.Clockwise)
            CutRadially(ref quad, panel);
        else if (panel.Fill < 1)
            CutStraight(ref quad, panel, half);

        _list.Add(quad);
    }

    static void CutStraight(ref Quad quad, Panel panel, Vector2 half)
    {
        quad.CutA = quad.CutB = panel.FillFrom switch
        {
            FillFrom.Left => Vector2.UnitX,
            FillFrom.Right => -Vector2.UnitX,
            FillFrom.Bottom => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        quad.CutDistance = Vector2.Dot(Vector2.Abs(quad.CutA), half) * (2 * panel.Fill - 1);
    }

    static void CutRadially(ref Quad quad, Panel panel)
    {
        static Vector2 Onwards(float turns) => new(float.CosPi(2 * turns), -float.SinPi(2 * turns));

        var start = (int)panel.FillOrigin / 4f - (panel.FillFrom == FillFrom.Clockwise ? 0 : panel.Fill);
        quad.CutA = -Onwards(start);
        quad.CutB = Onwards(start + panel.Fill);
        quad.CutDistance = 0;
        quad.EitherCut = panel.Fill > 0.5f ? 1 : 0;
    }

    uint Pack(Colour colour) => colour.WithAlpha(colour.A * _widget.ShownAlpha).Packed;
}
