using static Zarvel.Content.NotationLine;

namespace Zarvel.Content;

/// <summary>What makes a group of a gun or prop move.</summary>
public enum MoveVerb
{
    Shot,
    Pump,

    /// <summary>Its turn counts in degrees a second.</summary>
    Spin,
    Reload,
    Break,
    Open,
    Unfold,
}

/// <summary>How far a group shifts, and turns about a point, at the height of its move.</summary>
public sealed record GroupMove(string Group, MoveVerb Verb, Vector3 Shift, Vector3 Turn, Vector3 About)
{
    /// <summary>Reads "move Group verb [x y z] [@pitch,yaw,roll] [about x y z]".</summary>
    public static GroupMove Read(NotationLine line)
    {
        if (!Enum.TryParse(line.Word(2, "a verb"), ignoreCase: true, out MoveVerb verb))
        {
            var verbs = string.Join(", ", Enum.GetNames<MoveVerb>()).ToLowerInvariant();
            throw line.Mistake($"expected one of {verbs}, found \"{line.Words[2]}\"");
        }

        var about = Array.IndexOf(line.Words, "about");
        return new GroupMove(
            line.Words[1],
            verb,
            NotationLine.IsNumber(line.Word(3, "a shift or a turn")) ? line.VectorAt(3) * Centimetre : Vector3.Zero,
            line.Words.FirstOrDefault(word => word.StartsWith('@')) is { } turn ? line.VectorIn(turn[1..]) : Vector3.Zero,
            about > 0 ? line.VectorAt(about + 1) * Centimetre : Vector3.Zero);
    }

    /// <summary>The group's place in its model at <paramref name="share"/> of the move.</summary>
    public Pose At(float share)
    {
        var turn = Quaternion.Euler(Turn * share);
        return new Pose((Shift * share) + About - Vector3.Transform(About, turn), turn);
    }
}
