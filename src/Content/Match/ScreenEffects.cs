namespace Zarvel.Content;

/// <summary>What changes a match's whole picture: the blur of speed and the wave of a scan.</summary>
static class ScreenEffects
{
    public static SceneObject Create() => new("Screen Effects")
    {
        new PostProcessing(),
        new MotionBlur { Enabled = false, StrengthAtOne = Values.Named<float>(nameof(MotionBlur.StrengthAtOne), nameof(MotionBlur)) },
        new SlidesMotionBlur(),
        new SprintMotionBlur(),
        new Scanner { _look = Values.Get<Scanner.Look>(nameof(Scanner)) },
    };
}
