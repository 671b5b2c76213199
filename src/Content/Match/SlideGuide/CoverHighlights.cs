using System.Collections.Concurrent;
using static Zarvel.Game.Player.CoverHighlighter;

namespace Zarvel.Content;

/// <summary>The frames of light on the covers that slides lead to, and the markers on the floor that the settings can add.</summary>
public static class CoverHighlights
{
    /// <summary>A frame stands clear of the trim on its cover.</summary>
    const float Clearance = 0.07f;

    static readonly ConcurrentDictionary<Box, Mesh[]> FacesByBounds = new();

    /// <summary>Gives every cover among the solids its frames.</summary>
    public static SceneObject Create(SceneObject solids)
    {
        var colours = Values.Get<UICoverGuidePointer.Settings>(nameof(UICoverGuidePointer));
        var search = Values.Get<CoverSearchSettingsSO>();
        var (front, left, right) = (Frame(colours.FrontColor), Frame(colours.LeftColor), Frame(colours.RightColor));
        var unlit = Frame(Colour.Clear);
        foreach (var cover in solids.GetAll<BoxCover>(In.Children))
        {
            var faces = cover.SceneObject.Add(new SceneObject("Highlight")).Add(new Renderer
            {
                FurtherMeshes = FacesByBounds.GetOrAdd(cover.LocalBounds, Faces),
                SharedMaterials = [unlit, unlit, unlit, unlit, unlit],
            });
            cover.SceneObject.Add(new CoverHighlighterBox
            {
                _renderer = faces, _isOverlay = true, _materialRegular = unlit,
                _highlightedMaterialFront = front, _highlightedMaterialLeft = left, _highlightedMaterialRight = right,
            });

            // A broken crate waits in mid-air for its return, and would take its frame up there.
            if (cover.Get<Destructible>() is { } crate)
                crate.AliveChanged += () => faces.SceneObject.Active = crate.IsAlive;
        }

        var visualizer = new CoverMovementVisualizer
        {
            _coverSearchSetting = search,
            _settleSeconds = Values.Named<float>("_settleSeconds", nameof(CoverMovementVisualizer)),
            _pointerFront = Pointer(colours.FrontColor),
            _pointerLeft = Pointer(colours.LeftColor),
            _pointerRight = Pointer(colours.RightColor),
        };
        return new SceneObject("Slide Guide")
        {
            visualizer, visualizer._pointerFront, visualizer._pointerLeft, visualizer._pointerRight,
            new HighlightFade(visualizer, HighlightType.Front, front),
            new HighlightFade(visualizer, HighlightType.Left, left),
            new HighlightFade(visualizer, HighlightType.Right, right),
            new ComboVisualizer
            {
                _coverSearchSettings = search,
                _wallRaycastMask = Values.Mask("ComboVisualizer._wallRaycastMask"),
                _visualizerTemplate = new("Combo Marker", () => ComboMarker(colours.FrontColor)),
            },
        };
    }

    static Material Frame(Colour colour) => new("Highlight") { Surface = Surface.Frame, Colour = colour };

    /// <summary>In the order of a box's material slots: back, left, front, right.</summary>
    static Mesh[] Faces(Box box) => Array.ConvertAll([Vector3.Back, -Vector3.Right, Vector3.Forward, Vector3.Right], normal =>
        new Mesh(mesh => mesh.Sheet(
            box.Centre + normal * (box.Half + new Vector3(Clearance)),
            Vector3.Cross(normal, Vector3.Up) * box.Half, Vector3.Up * box.Half, normal)));

    static SceneObject Pointer(Colour colour) =>
        new SceneObject("Pointer") { Active = false }.Add(Ring(colour)).SceneObject;

    /// <summary>It looks back at the player, so its dot is on its own left for his right shoulder.</summary>
    static SceneObject ComboMarker(Colour colour)
    {
        var shoulder = new SceneObject("Shoulder") { LocalPosition = new(-0.6f, 0, 0) };
        shoulder.Add(new Billboard { Shape = ParticleShape.Disc, Size = 0.12f, Colour = colour, Flat = true });
        return new SceneObject("Combo Marker") { Ring(colour), shoulder };
    }

    static Billboard Ring(Colour colour) => new() { Shape = ParticleShape.Ring, Size = 0.4f, Colour = colour, Flat = true };
}
