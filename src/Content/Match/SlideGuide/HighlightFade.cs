using static Zarvel.Game.Player.CoverHighlighter;

namespace Zarvel.Content;

/// <summary>Lets a highlight come up slowly on each new face, so that a view which sweeps over covers does not make them blink.</summary>
sealed class HighlightFade(CoverMovementVisualizer visualizer, HighlightType type, Material material) : Component, IFrameStep
{
    const float Seconds = 0.18f;

    readonly Colour _full = material.Colour;
    float _age;

    public void FrameStep()
    {
        _age += Time.Delta;
        Show();
    }

    protected override void OnCreated() => visualizer.HighlightMoved += Restart;

    void Restart(HighlightType moved)
    {
        _age = moved == type ? 0 : _age;
        Show();
    }

    void Show() => material.Colour = _full.WithAlpha(_full.A * Maths.SmoothStep(_age / Seconds));
}
