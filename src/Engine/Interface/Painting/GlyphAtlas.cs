namespace Zarvel.Engine;

/// <summary>Where a letter or icon lies in the atlas, and the rectangle that this covers around its pen, in ems or icon heights.</summary>
readonly record struct GlyphCell(Vector4 Uv, Area Bounds, float Reach);

/// <summary>
/// Letters and icons as signed distances in one texture. One size serves all sizes. The first call of <see cref="Bake"/> also has the
/// usual ones baked on another thread; what is drawn before those are ready, or is none of them, is baked at once.
/// </summary>
public sealed class GlyphAtlas
{
    public const int Size = 2048;

    /// <summary>The pixels of distance between a byte of 0 and one of 255; the outline is in the middle.</summary>
    public const int Range = 16;

    const int PixelsPerEm = 56;
    const int PixelsPerIcon = 88;

    readonly Dictionary<int, GlyphCell> _letters = [];
    readonly Dictionary<IconShape, GlyphCell> _icons = [];
    readonly List<Unbaked> _unbaked = [];
    Batch? _ahead;
    int _left, _bottom, _rowHeight;

    /// <summary>One byte a pixel, bottom row first.</summary>
    public byte[] Pixels { get; } = new byte[Size * Size];

    /// <summary>Bakes what was asked for since the last call, and tells which rows of pixels have changed.</summary>
    public (int First, int Count) Bake()
    {
        var first = Size;
        if (_unbaked.Count > 0)
        {
            // By rows, or one intricate icon would keep all waiting.
            Parallel.ForEach(_unbaked, cell => Parallel.For(0, cell.Height, y => BakeRow(cell, y)));
            first = _unbaked[0].Bottom;
            _unbaked.Clear();
            _ahead ??= BakeAhead();
        }

        if (_ahead is { IsTaken: false, Baking.IsCompleted: true })
            first = Math.Min(first, Take(_ahead));
        return first < Size ? (first, _bottom + _rowHeight - first) : default;
    }

    internal GlyphCell Cell(Face face, char letter)
    {
        var key = KeyOf(face, letter);
        return _letters.TryGetValue(key, out var cell) ? cell : _letters[key] = ReserveLetter(face, letter);
    }

    internal GlyphCell Cell(IconShape icon) => _icons.TryGetValue(icon, out var cell) ? cell : _icons[icon] = ReserveIcon(icon);

    Batch BakeAhead()
    {
        var letters = new Dictionary<int, GlyphCell>();
        foreach (var face in Enum.GetValues<Face>())
        {
            for (var letter = '!'; letter <= '~'; letter++)
                letters[KeyOf(face, letter)] = ReserveLetter(face, letter);
        }

        var icons = IconSet.Current.All.ToDictionary(icon => icon, ReserveIcon);
        Unbaked[] cells = [.. _unbaked];
        _unbaked.Clear();
        return new(letters, icons, cells[0].Bottom, Task.Run(() =>
        {
            foreach (var cell in cells)
            {
                for (var y = 0; y < cell.Height; y++)
                    BakeRow(cell, y);
            }
        }));
    }

    /// <returns>The lowest row that it has filled.</returns>
    int Take(Batch batch)
    {
        foreach (var (key, cell) in batch.Letters)
            _letters.TryAdd(key, cell);
        foreach (var (icon, cell) in batch.Icons)
            _icons.TryAdd(icon, cell);
        batch.IsTaken = true;
        return batch.Bottom;
    }

    static int KeyOf(Face face, char letter) => (int)face << 16 | letter;

    GlyphCell ReserveLetter(Face face, char letter)
    {
        var outline = Typeface.Of(face).Outline(letter);
        if (outline.Count == 0)
            return default;

        var corners = outline.Select(piece => piece.From).ToArray();
        var bounds = new Area(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        return Reserve(bounds, PixelsPerEm, Distances.Outline([.. outline]));
    }

    GlyphCell ReserveIcon(IconShape icon)
    {
        const float grid = IconShape.GridHeight;
        var bounds = new Area(Vector2.Zero, new Vector2(icon.Aspect, 1)).Grown(1 / grid);
        return Reserve(bounds, PixelsPerIcon, point => icon.Distance(new Vector2(point.X, 1 - point.Y) * grid) / grid);
    }

    GlyphCell Reserve(Area shape, float pixelsPerUnit, Distance distance)
    {
        var min = shape.Grown(Range / 2f / pixelsPerUnit).Min;
        var width = (int)(shape.Size.X * pixelsPerUnit) + Range + 1;
        var height = (int)(shape.Size.Y * pixelsPerUnit) + Range + 1;
        var newRow = _left + width > Size;
        if (_bottom + (newRow ? _rowHeight : 0) + height > Size)
        {
            Log.Warning("The glyph atlas is full; a letter stays blank.");
            return default;
        }

        if (newRow)
            (_left, _bottom, _rowHeight) = (0, _bottom + _rowHeight, 0);

        _unbaked.Add(new Unbaked(_left, _bottom, width, height, min, pixelsPerUnit, distance));
        var uv = new Vector4(_left, _bottom, _left + width, _bottom + height) / Size;
        (_left, _rowHeight) = (_left + width, Math.Max(_rowHeight, height));
        return new GlyphCell(uv, new Area(min, min + new Vector2(width, height) / pixelsPerUnit), Range / 2f / pixelsPerUnit);
    }

    void BakeRow(Unbaked cell, int y)
    {
        var row = Pixels.AsSpan((cell.Bottom + y) * Size + cell.Left, cell.Width);
        for (var x = 0; x < row.Length; x++)
        {
            var pixels = cell.Distance(cell.Min + new Vector2(x + 0.5f, y + 0.5f) / cell.PixelsPerUnit) * cell.PixelsPerUnit;
            row[x] = (byte)MathF.Round(Math.Clamp(0.5f - pixels / Range, 0, 1) * 255);
        }
    }

    sealed record Unbaked(int Left, int Bottom, int Width, int Height, Vector2 Min, float PixelsPerUnit, Distance Distance);

    sealed record Batch(Dictionary<int, GlyphCell> Letters, Dictionary<IconShape, GlyphCell> Icons, int Bottom, Task Baking)
    {
        public bool IsTaken { get; set; }
    }
}
