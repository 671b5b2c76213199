namespace Zarvel.Engine;

/// <summary>Shows a sprite in its true proportions, over a plate that also gives it its corners.</summary>
public class Picture : Panel
{
    IconShape? _shape;

    public Picture(Sprite? sprite = null, At? at = null, Look look = default) : base(look, at) => Sprite = sprite;

    public Sprite? Sprite
    {
        get;
        set
        {
            _shape = null;
            Relayout(ref field, value);
        }
    }

    /// <summary>0 in full colour, 1 grey.</summary>
    public float Grey { get; set => Repaint(ref field, value); }

    /// <summary>A rendered picture covers the whole rectangle and is cropped, in place of fitting inside it.</summary>
    public bool Covers { get; set => Repaint(ref field, value); }

    /// <summary>An outline that keeps an icon readable over the scene.</summary>
    public Halo Halo { get; set => Repaint(ref field, value); }

    IconShape? Shape => Sprite == null ? null : _shape ??= IconSet.Current.Find(Sprite.Name);

    internal override float ContentWidth() => Math.Max(Size.Y, 0) * (Shape?.Aspect ?? 1);

    internal override void Paint(Brush brush)
    {
        base.Paint(brush);
        if (Shape is { } icon)
            brush.Icon(this, icon);
        else if (Sprite != null)
            brush.Picture(this, Sprite);
    }
}
