namespace Zarvel.Content;

/// <summary>The arches before the two last zones: a golden one where the local side scores, and a blue one that it defends.</summary>
static class GoalLines
{
    static readonly Mesh Hem = Frames.Curtain(height: 0.7f);

    public static SceneObject Create()
    {
        var at = Arena.MiddleOf(Arena.ZoneCount - 2) - Vector3.Forward * Arena.ZoneDepth / 2;
        var (theirs, ours) = (Arch(at, "Next"), Arch(Arena.Turned(at), "BlueGlow"));
        return new SceneObject("Goals") { theirs, ours, new ScoreLineController { Team1ScoreLine = theirs, Team2ScoreLine = ours } };
    }

    static SceneObject Arch(Vector3 at, string role)
    {
        var colour = Looks.ColourOf(role);
        var arch = new SceneObject("Goal")
        {
            Frames.Part("Frame", Frames.Arch, new() { Colour = colour }).SceneObject,
            Frames.Part("Hem", Hem, new() { Surface = Surface.Curtain, Colour = colour.WithAlpha(0.7f) }).SceneObject,
        };
        arch.LocalPosition = at;
        return arch;
    }
}
