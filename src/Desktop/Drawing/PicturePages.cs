namespace Zarvel.Desktop;

/// <summary>The textures in which portraits lie on shelves. Pages are small, so that adding one holds up no picture.</summary>
sealed class PicturePages : IDisposable
{
    const int Side = 1024;
    const int Mipmaps = 3;

    /// <summary>Keeps neighbours apart in the smallest mipmap.</summary>
    const int Gap = 1 << Mipmaps;

    public const int LongestSide = Side - Gap;

    readonly List<RenderTarget> _pages = [];
    readonly List<Shelf> _shelves = [];

    public uint TextureOf(int page) => _pages[page].Texture;

    public PictureCell Reserve(int width, int height)
    {
        var shelf = _shelves.Find(shelf => shelf.Height == Padded(height) && shelf.Used + Padded(width) <= Side)
            ?? AddShelf(Padded(height));
        var corner = new Vector2(shelf.Used, shelf.Page * Side + shelf.Bottom);
        shelf.Used += Padded(width);
        return new(new Vector4(corner, corner.X + width, corner.Y + height) / Side, (float)width / height);
    }

    public void Store(RenderTarget picture, PictureCell cell)
    {
        var left = Maths.RoundToInt(cell.Uv.X * Side);
        var (page, bottom) = Math.DivRem(Maths.RoundToInt(cell.Uv.Y * Side), Side);
        picture.CopyTo(_pages[page], left, bottom);
        _pages[page].Shrink(left, bottom, Padded(picture.Width), Padded(picture.Height), Mipmaps);
    }

    public void Dispose() => _pages.ForEach(page => page.Dispose());

    Shelf AddShelf(int height)
    {
        var page = 0;
        while (FilledHeightOf(page) + height > Side)
            page++;
        if (page == _pages.Count)
            _pages.Add(RenderTarget.Blank(Side, Side, Mipmaps));

        _shelves.Add(new(page, FilledHeightOf(page), height));
        return _shelves[^1];
    }

    int FilledHeightOf(int page) => _shelves.Where(shelf => shelf.Page == page).Sum(shelf => shelf.Height);

    static int Padded(int pixels) => (pixels + 2 * Gap - 1) / Gap * Gap;

    sealed record Shelf(int Page, int Bottom, int Height)
    {
        public int Used { get; set; }
    }
}
