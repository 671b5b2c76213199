namespace Zarvel.Content;

/// <summary>Hits given and taken: markers on the victim, and an arc around the crosshair towards the shooter.</summary>
static class HudHits
{
    const float ArcSize = 330;

    public static readonly Template<UIBulletsDisplayItem> Marker = new("HitMarker", () => new Widget(At.Centre(0, 0))
    {
        new Icon(Icons.HitMarker, 30) { Halo = Theme.Halo with { Radius = 2 } }.As(out var mark),
        new UIBulletsDisplayItem { _image = mark, hitScale = 2, criticalHitScale = 3.5f },
    });

    public static Widget Create() => MatchHud.Group(
        "Hits",
        new Widget(At.Fill()).As(out var markers),
        new Widget(At.Centre(ArcSize, ArcSize))
        {
            Arc(ArcSize + 12, 18, Theme.Red.WithAlpha(0.55f), out var glow),
            Arc(ArcSize, 6, Theme.Hi, out var line),
            new Icon(Icons.Up, 36, at: At.Top(-42)) { Halo = Theme.Halo }.As(out var tip),
        }.As(out var arc).Holding(
            new UIHitDisplayItem
            {
                _canvasGroup = arc, _gradientFill = glow, _solidFill = line, _triangleImage = tip,
                _fullHitSize = 0.16f, _shrinkedSize = 0.04f,
            }.As(out var direction)),
        new Row(10, At.Centre(y: -196))
        {
            new Icon(Icons.Warn, 28, Theme.BlueHi) { Halo = Theme.Halo },
            new Label(Theme.H3.Coloured(Theme.BlueHi).Haloed(), MatchHud.Texts[nameof(UIFriendlyFireInfo)]),
            new SignBarrier(),
        }.As(out var friendlyFire),
        new UIFriendlyFireInfo { _friendlyFireInfo = friendlyFire },
        new UIBulletsDisplay { _content = markers },
        new UIHitDisplay { _hitItem = direction });

    static Panel Arc(float size, float width, Colour colour, out UICenteredCircleFillImage fill) =>
        new Panel(Theme.Ring(width), At.Centre(size, size)) { Colour = colour, FillFrom = FillFrom.Clockwise }
            .As(out var ring)
            .Holding(new UICenteredCircleFillImage { _image = ring, _fill = 0 }.As(out fill));
}
