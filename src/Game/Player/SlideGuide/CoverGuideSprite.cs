namespace Zarvel.Game.Player;

/// <summary>A small sign on a cover's face that shows the spot at which a slide ends.</summary>
public sealed class CoverGuideSprite(Renderer renderer) : Component
{
    Tween? _fade;
    Colour _from, _to;

    public Colour Colour
    {
        get => renderer.Material.Colour;
        set
        {
            renderer.Material.Colour = value;
            renderer.Enabled = value.A > 0;
        }
    }

    public bool FlipX
    {
        set => SceneObject.LocalScale = SceneObject.LocalScale with { X = MathF.CopySign(SceneObject.LocalScale.X, value ? -1 : 1) };
    }

    /// <summary>Finishes a running fade first. The one tween is played again, since guides change all the time.</summary>
    public void FadeTo(Colour colour, float seconds, Colour? from = null)
    {
        _fade?.Kill(complete: true);
        (_from, _to) = (from ?? Colour, colour);
        Colour = _from;
        _fade = _fade?.Replay() ?? Tween.Progress(Show, seconds, this);
    }

    void Show(float share) => Colour = Colour.Lerp(_from, _to, share);
}
