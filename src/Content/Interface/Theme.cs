namespace Zarvel.Content;

/// <summary>
/// The theme, "Floodlight": ink plates, white condensed letters, one slope. Volt is what you can do; blue and red are who.
/// </summary>
public static class Theme
{
    public const float MatchMargin = 40;
    public const float MenuMargin = 56;

    public static readonly Colour Ink9 = Colour.Hex(0x080B13);
    public static readonly Colour Ink8 = Colour.Hex(0x111726);
    public static readonly Colour Ink7 = Colour.Hex(0x1C2539);
    public static readonly Colour Ink6 = Colour.Hex(0x2B3752);
    public static readonly Colour Ink5 = Colour.Hex(0x43527A);

    public static readonly Colour Hi = Colour.White;
    public static readonly Colour Mid = Colour.Hex(0xBCC7E0);
    public static readonly Colour Low = Colour.Hex(0x8391B5);

    /// <summary>Too faint to read on ink: only for what is disabled.</summary>
    public static readonly Colour Off = Colour.Hex(0x5B6789);

    public static readonly Colour Volt = Colour.Hex(0xFFE03A);
    public static readonly Colour Volt2 = Colour.Hex(0xFFC21A);

    // Each side has a plate, an accent, a gradient's foot and a colour for names in the world.
    public static readonly Colour Blue = Colour.Hex(0x2E8FFF);
    public static readonly Colour BlueHi = Colour.Hex(0x86C6FF);
    public static readonly Colour BlueLo = Colour.Hex(0x1248A8);
    public static readonly Colour BlueTx = Colour.Hex(0xCFE6FF);
    public static readonly Colour Red = Colour.Hex(0xFF4A3D);
    public static readonly Colour RedHi = Colour.Hex(0xFFA298);
    public static readonly Colour RedLo = Colour.Hex(0x9C1A1A);
    public static readonly Colour RedTx = Colour.Hex(0xFFD3CC);

    public static readonly Colour Green = Colour.Hex(0x4BE38A);
    public static readonly Colour Orange = Colour.Hex(0xFF9F2E);
    public static readonly Colour Cyan = Colour.Hex(0x5CE1FF);
    public static readonly Colour Gold = Colour.Hex(0xFFCB3D);
    public static readonly Colour Silver = Colour.Hex(0xC3D0E6);
    public static readonly Colour Bronze = Colour.Hex(0xD98E52);

    /// <summary>What keeps text and icons readable over the arena.</summary>
    public static readonly Halo Halo = new(Colour.Hex(0x05070D, 0.8f), 5);

    public static readonly TextStyle Mega = new(Face.Display, 132, Hi) { Capitals = true, LineHeight = 1 };
    public static readonly TextStyle Score = new(Face.Display, 64, Hi) { LineHeight = 1 };
    public static readonly TextStyle H1 = new(Face.Display, 48, Hi) { Capitals = true, LineHeight = 1.15f };
    public static readonly TextStyle H2 = H1.Sized(34);
    public static readonly TextStyle H3 = new(Face.Strong, 26, Hi) { Capitals = true, Spacing = 0.02f };
    public static readonly TextStyle Strong = new(Face.Strong, 24, Hi);
    public static readonly TextStyle Body = new(Face.Body, 24, Mid) { LineHeight = 1.35f };
    public static readonly TextStyle Small = new(Face.Body, 20, Mid);

    /// <summary>The smallest there is: 12 pixels on a screen 720 high.</summary>
    public static readonly TextStyle Tag = new(Face.Strong, 18, Low) { Capitals = true, Spacing = 0.06f };

    /// <summary>It often lies over other words, so nothing shines through.</summary>
    public static readonly Look Card = new Look(Ink8, Colour.Hex(0x0C111D)).Edge(Ink6, 1.5f).Glow(Ink9.WithAlpha(0.6f), 18).Cut(18);

    public static readonly Look Raised = new Look(Ink7, Colour.Hex(0x161E30)).Edge(Ink5, 1.5f).Cut(10);
    public static readonly Look Well = new Look(Ink9.WithAlpha(0.7f)).Round(2);
    public static readonly Look OwnRow = new Look(Volt, Volt2).Round(2);
    public static readonly Look Scrim = new(Ink9.WithAlpha(0.72f));
    public static readonly Look Ground = new(Colour.Hex(0x1A2440), Ink9);
    public static readonly Look Portrait = new Look(Colour.Hex(0x34456B), Colour.Hex(0x18213A)).Cut(10);

    /// <summary>A plate over the arena.</summary>
    public static readonly Look Glass = new Look(Colour.Hex(0x0B101B, 0.82f), Colour.Hex(0x0B101B, 0.72f)).Cut(10);

    public static readonly Look GlassStrip = Glass.Round(2).Slanted();
    public static readonly Look BlueSide = new Look(Blue, BlueLo).Round(2).Slanted();
    public static readonly Look RedSide = new Look(Red, RedLo).Round(2).Slanted();
    public static readonly Look Track = new Look(Ink9.WithAlpha(0.72f)).Edge(Hi.WithAlpha(0.16f), 1).Slanted();

    /// <summary>White, to be coloured by its panel.</summary>
    public static readonly Look BarFill = new Look(Hi, Colour.Hex(0xD8DEEC)).Slanted();

    public static readonly ButtonStyle MainButton = new()
    {
        Rest = Plate(Volt, Volt2),
        Hover = Plate(Colour.Hex(0xFFF08C), Volt).Edge(Hi, 2.5f).Glow(Volt.WithAlpha(0.55f), 22),
        Pressed = Plate(Volt2, Colour.Hex(0xE39B00)),
        Disabled = Plate(Ink7, Ink7).Edge(Ink6, 1.5f),
        Selected = Plate(Hi, Colour.Hex(0xE9EEFA)),
        Text = H2.Coloured(Ink9),
        DisabledInk = Off,
        PressedScale = 0.96f,
    };

    public static readonly ButtonStyle QuietButton = new()
    {
        Rest = Plate(Ink7, Colour.Hex(0x161E30)).Edge(Ink5, 1.5f),
        Hover = Plate(Ink6, Ink7).Edge(Volt, 2.5f).Glow(Volt.WithAlpha(0.25f), 16),
        Pressed = Plate(Ink8, Ink8).Edge(Volt, 2.5f),
        Disabled = Plate(Ink8.WithAlpha(0.8f), Ink8.WithAlpha(0.8f)).Edge(Ink7, 1.5f),
        Selected = Plate(Hi, Colour.Hex(0xDFE7F8)),
        Text = H3.Sized(24),
        IconColour = Volt,
        DisabledInk = Off,
        SelectedInk = Ink9,
    };

    public static readonly ButtonStyle TabButton = new()
    {
        Rest = Plate(Ink8.WithAlpha(0.9f), Ink8.WithAlpha(0.9f)),
        Hover = Plate(Ink6, Ink7),
        Pressed = Plate(Ink9, Ink9),
        Disabled = Plate(Ink8.WithAlpha(0.5f), Ink8.WithAlpha(0.5f)),
        Selected = Plate(Hi, Colour.Hex(0xDFE7F8)),
        Text = H3.Sized(22).Coloured(Mid),
        DisabledInk = Off,
        SelectedInk = Ink9,
    };

    /// <summary>An upright card that can be chosen: a hero, an item, a portrait.</summary>
    public static readonly ButtonStyle CardButton = new()
    {
        Rest = Raised,
        Hover = (Raised with { A = Ink6, B = Ink7 }).Edge(Hi, 2),
        Pressed = (Raised with { A = Ink8, B = Ink8 }).Edge(Volt, 2.5f),
        Disabled = (Raised with { A = Ink9, B = Ink9 }).Edge(Ink7, 1.5f),
        Selected = (Raised with { A = Ink6, B = Ink7 }).Edge(Volt, 3).Glow(Volt.WithAlpha(0.35f), 16),
        Text = Strong,
        IconColour = Volt,
        DisabledInk = Off,
    };

    public static readonly ButtonStyle RowButton = new()
    {
        Rest = Well,
        Hover = new Look(Ink6).Round(2),
        Pressed = new Look(Ink7).Round(2),
        Disabled = Well,
        Selected = OwnRow,
        Text = Strong,
        SelectedInk = Ink9,
    };

    /// <summary>The same type with a halo, for text that stands on the arena without a plate.</summary>
    public static TextStyle Haloed(this TextStyle style) => style with { Halo = Halo };

    /// <summary>A white ring, to be coloured and filled by its panel.</summary>
    public static Look Ring(float width) => new Look(Colour.Clear).Edge(Hi, width).Round();

    static Look Plate(Colour top, Colour foot) => new Look(top, foot).Round(2).Slanted();
}
