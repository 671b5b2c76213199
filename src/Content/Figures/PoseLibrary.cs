/*
 * Reads named body poses and animation clips from lines of text and serves them by name. The
 * constructor takes the lines in order and hands each to ReadPose or ReadClip; the pose names in
 * them are resolved by Earlier, which sees only what is already stored. Shared reads the pose
 * files on first use, and a mistake in a line throws, so no half-read library is handed out.
 */
using static Zarvel.Content.NotationLine;

namespace Zarvel.Content;

/// <summary>The poses and clips of the pose files, by name. The head of fighter-poses.txt explains the notation.</summary>
public sealed class PoseLibrary
{
    /// <summary>
    /// The order counts: a pose or clip can build on poses from an earlier file, but not on those
    /// from a later one.
    /// </summary>
    static readonly string[] Files = ["fighter-poses.txt", "hero-poses.txt", "rooms/poses.txt"];
    /// <summary>
    /// Lazy reads the files once, even when several threads ask together. It also keeps an
    /// exception, so after a failed read each later use throws it again.
    /// </summary>
    static readonly Lazy<PoseLibrary> Loaded = new(() => new PoseLibrary(Files.SelectMany(NotationLine.Read)));

    /// <summary>
    /// Poses and clips are kept apart, so one of each may bear the same name.
    /// </summary>
    readonly Dictionary<string, BodyPose> _poses = [];
    readonly Dictionary<string, PoseClip> _clips = [];

    public PoseLibrary(IEnumerable<NotationLine> lines)
    {
        foreach (var line in lines)
        {
            // The line is read in full before its name is stored, so a pose cannot build on
            // itself.
            var added = line.Words[0] == "clip"
                ? _clips.TryAdd(line.Word(1, "a name"), ReadClip(line))
                : _poses.TryAdd(line.Words[0], ReadPose(line));
            if (!added)
                throw line.Mistake("this name stands twice");
        }
    }

    public static PoseLibrary Shared => Loaded.Value;

    public BodyPose Pose(string name) => _poses.TryGetValue(name, out var pose) ? pose : throw Missing("pose", name);

    public PoseClip Clip(string name) => _clips.GetValueOrDefault(name) ?? throw Missing("clip", name);

    static DataException Missing(string kind, string name) => new("*-poses.txt", name, $"there is no such {kind}.");

    BodyPose Earlier(string name, NotationLine line) =>
        _poses.TryGetValue(name, out var pose) ? pose : throw line.Mistake($"no pose \"{name}\" stands before this line");

    BodyPose ReadPose(NotationLine line)
    {
        var at = 1;
        // "Aim :Stand k 0 10 0" starts from Stand and replaces only the head's turn. Without the
        // colon word, groups left out keep their default. This relies on BodyPose being a value
        // type; otherwise the changes would reach Stand itself.
        var pose = line.Word(at, "a group").StartsWith(':') ? Earlier(line.Words[at++][1..], line) : default;
        while (at < line.Words.Length)
        {
            // Groups may come in any order, and a repeated one overwrites the earlier. A case must
            // read exactly its own numbers, because the next word is taken for a group's letter.
            switch (line.Words[at++])
            {
                case "h":
                    (pose.Hips, pose.HipsTurn) = (Point(), Turn());
                    break;
                case "c":
                    pose.Chest = Turn();
                    break;
                case "k":
                    pose.Head = Turn();
                    break;
                case "l":
                    pose.Left = new FootPose(Point(), Number(), Number());
                    break;
                case "r":
                    pose.Right = new FootPose(Point(), Number(), Number());
                    break;
                case "n":
                    pose.Knees = Pair();
                    break;
                case "g":
                    (pose.Grip, pose.GripTurn) = (Point(), Turn());
                    break;
                case "a":
                    (pose.FreeHand, pose.BothHands) = (Point(), Number());
                    break;
                case "o":
                    pose.BothHands = Number();
                    break;
                case "e":
                    pose.Elbows = Pair();
                    break;
                case "b":
                    pose.Tumble = Pair();
                    break;
                default:
                    // The switch has already stepped past the unknown word, hence the minus one.
                    throw line.Mistake($"expected one of the groups h c k l r n g a o e b, found \"{line.Words[at - 1]}\"");
            }
        }

        return pose;

        // Each call moves on by one word. C# evaluates arguments from left to right, so numbers
        // land in the order they are written.
        float Number() => line.NumberAt(at++);
        Vector2 Pair() => new(Number(), Number());
        Vector3 Turn() => new(Number(), Number(), Number());
        // Turn serves here only to read three numbers, which are then scaled from centimetres.
        Vector3 Point() => Turn() * Centimetre;
    }

    PoseClip ReadClip(NotationLine line)
    {
        var repeat = line.Word(3, "\"once\" or \"loop\"");
        if (repeat is not ("once" or "loop"))
            throw line.Mistake($"expected \"once\" or \"loop\", found \"{repeat}\"");

        var keys = new List<PoseKey>();
        var events = new List<ClipEvent>();
        // Keys and events start at the seventh word. A line that ends sooner yields no keys and is
        // refused below.
        foreach (var word in line.Words.Skip(6))
        {
            if (word.Split('=') is not [var share, var what])
                throw line.Mistake($"expected share=Pose or !share=Method, found \"{word}\"");

            if (share.StartsWith('!'))
                events.Add(new ClipEvent(line.NumberIn(share[1..]), what));
            else
                keys.Add(new PoseKey(line.NumberIn(share), KeyPose(what, line)));
        }

        // Shares must rise strictly: 0, 0.5, 0.5 is refused as well as 0.5, 0.
        if (keys.Count == 0 || keys.Zip(keys.Skip(1)).Any(pair => pair.First.Share >= pair.Second.Share))
            throw line.Mistake("a clip needs at least one key, and its keys in the order of their shares");

        // Events may be written in any order. OrderBy is stable, so those with equal shares keep
        // the order of the line.
        ClipEvent[] inOrder = [.. events.OrderBy(clipEvent => clipEvent.Share)];
        return new PoseClip(line.Words[1], line.NumberAt(2), repeat == "loop", line.NumberAt(4), line.NumberAt(5), [.. keys], inOrder);
    }

    BodyPose KeyPose(string word, NotationLine line)
    {
        var halves = word.Split('@');
        var pose = Earlier(halves[0], line);
        // Two numbers after "@" replace the tumble for this key alone; other keys with the same
        // pose keep the stored one.
        if (halves.Length > 1)
            pose.Tumble = new Vector2(line.NumbersIn(halves[1], 2, 2));
        return pose;
    }
}
