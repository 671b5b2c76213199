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
        if (_age < Seconds)
            Show(_age + Time.Delta);
    }

    protected override void OnCreated() => visualizer.HighlightMoved += OnHighlightMoved;

    void OnHighlightMoved(HighlightType moved)
    {
        if (moved == type)
            Show(age: 0);
    }

    void Show(float age) => (_age, material.Colour) = (age, _full.WithAlpha(_full.A * Maths.SmoothStep(age / Seconds)));
}
