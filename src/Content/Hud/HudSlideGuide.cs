/*
 * Builds the guide for slides: three arrows on the screen, three empty trigger widgets, and a
 * stock of signs that stand in the scene. `Create` reads the settings first, since the arrows take
 * their colours from them, and then gives everything to `UICoverGuidePointer`, which does the
 * pointing. The signs share one mesh, while each has a renderer and a material of its own.
 */
namespace Zarvel.Content;

/// <summary>The arrows in line with the covers that slides lead to, the one ahead with its key; and the signs on those covers.</summary>
static class HudSlideGuide
{
    /// <summary>
    /// The size of the stock passed as `_free`; no further signs are made here.
    /// </summary>
    const int Signs = 6;

    /// <summary>Two chevrons, one above the other, that point down at the spot.</summary>
    static readonly Mesh Sign = new(mesh =>
    {
        // Each pass makes one chevron from two sheets that meet at x 0, 0.4 below `y`, and rise to
        // 0.4 above it at the outer ends. For 0.45 the point is at 0.05 and the ends at 0.85; for
        // -0.25 they are at -0.65 and 0.15.
        foreach (var y in (ReadOnlySpan<float>)[0.45f, -0.25f])
        {
            mesh.Sheet(new(-0.5f, y, 0), new(0.5f, -0.4f, 0), Vector3.Up * 0.2f, Vector3.Forward);
            mesh.Sheet(new(0.5f, y, 0), new(0.5f, 0.4f, 0), Vector3.Up * 0.2f, Vector3.Forward);
        }
    });

    public static Widget Create()
    {
        var settings = Values.Get<UICoverGuidePointer.Settings>(nameof(UICoverGuidePointer));
        // An array, so that the group and `_free` hold the same sprites.
        CoverGuideSprite[] signs = [.. Enumerable.Range(0, Signs).Select(_ => Sprite())];
        return MatchHud.Group(
            "Slide Guide",
            [
                Arrow(settings.LeftColor, 22).Named("Left Guide").As(out var left),
                Arrow(settings.RightColor, 22).Named("Right Guide").As(out var right),
                Arrow(settings.FrontColor, 34, height: 88).Named("Front Guide").As(out var front)
                    .Holding(Kit.KeyCap(KeyMap.NameOf(ActionNames.Slide)).Placed(At.Bottom(0, h: 26)).OnlyForKeys()),
                new Widget().Named("Front Trigger").As(out var frontTrigger),
                new Widget().Named("Left Trigger").As(out var leftTrigger),
                new Widget().Named("Right Trigger").As(out var rightTrigger),
                .. signs,
                new UICoverGuidePointer
                {
                    _settings = settings, _layer = Values.Mask("UICoverGuidePointer._layer"), _free = signs,
                    _front = front, _left = left, _right = right,
                    _frontTrigger = frontTrigger, _leftTrigger = leftTrigger, _rightTrigger = rightTrigger,
                },
            ]);
    }

    /// <summary>
    /// The front arrow asks for a height of 88 instead of 56, to fit the key cap at its lower edge.
    /// </summary>
    static Widget Arrow(Colour colour, float size, float height = 56) => new(At.Centre(56, height))
    {
        new Icon(Icons.Up, size, colour) { Halo = Theme.Halo },
    };

    static CoverGuideSprite Sprite()
    {
        var holder = new SceneObject("Guide");
        // The renderer is added first, because the sprite takes it as its argument. A new material
        // for each sign lets one change without the others.
        return holder.Add(new CoverGuideSprite(holder.Add(new Renderer { Mesh = Sign, Material = new() { Surface = Surface.Veil } })));
    }
}
