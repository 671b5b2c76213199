using Raylib_cs;

namespace Zarvel.Playtest;

/// <summary>Tells a picture of a scene from a blank screen, or one with only a few plates on it.</summary>
sealed class PictureCheck : Scenario
{
    const int Stride = 4;
    const int FewestColours = 200;
    const double LargestShareOfOneColour = 0.6;

    public override string Name => "picture";

    public override string Summary => "checks that the PNG given by --file shows a scene";

    public override void Play(Trial trial)
    {
        var file = trial.Option("--file") ?? throw new WrongUsageException("Name the picture with --file.");
        if (!File.Exists(file))
            throw new FileNotFoundException($"No picture was saved as {file}.");

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var picture = Raylib.LoadImage(file);
        List<(int, int, int)> samples = [];
        for (var y = 0; y < picture.Height; y += Stride)
        {
            for (var x = 0; x < picture.Width; x += Stride)
            {
                var colour = Raylib.GetImageColor(picture, x, y);
                samples.Add((colour.R / 8, colour.G / 8, colour.B / 8));
            }
        }
        Raylib.UnloadImage(picture);

        int[] counts = [.. samples.CountBy(colour => colour).Select(entry => entry.Value)];
        var commonest = counts.Max() / (double)samples.Count;
        trial.Figure("colours", counts.Length);
        trial.Figure("shareOfCommonest", commonest);
        trial.Expect(counts.Length >= FewestColours && commonest <= LargestShareOfOneColour, "a scene, not a nearly flat picture");
    }
}
