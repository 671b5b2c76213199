namespace Zarvel.Engine;

/// <summary>The walls between a camera and whom it follows, each with how far it has faded from the picture.</summary>
public sealed class Cutaway
{
    public const int MostWalls = 4;

    const float CutSeconds = 0.16f, MendSeconds = 0.25f;

    /// <summary>A wall that is in the way now and then does not blink.</summary>
    const float HoldSeconds = 0.15f;

    /// <summary>
    /// One that ends so low above the ground stays as a ghost while he rests, or he would seem to squat in the open beside his cover.
    /// </summary>
    const float LowTop = 1.4f, MostOfLow = 0.7f;

    readonly Cut[] _cuts = new Cut[MostWalls];

    /// <summary>Those of no strength stand for nothing.</summary>
    public ReadOnlySpan<Cut> Cuts => _cuts;

    /// <summary>From 0, whole, to 1, gone.</summary>
    public float StrengthOf(Collider? wall) => PlaceOf(wall) is >= 0 and var place ? _cuts[place].Strength : 0;

    /// <summary>Asks for a wall to fade in this frame. With too many, it takes the place of the one that has faded least.</summary>
    /// <param name="atOnce">And whole, whatever its height: the camera would see its inside.</param>
    internal void Want(Collider wall, bool atOnce = false, bool isEdge = false)
    {
        var place = PlaceOf(wall) is >= 0 and var own ? own : Weakest();
        if (!atOnce && _cuts[place].IsWanted)
            return;

        _cuts[place] = new Cut(wall, atOnce ? 1 : StrengthOf(wall))
        {
            IsLow = !atOnce && wall.Bounds.Max.Y < LowTop,
            Held = isEdge ? 0 : HoldSeconds,
            IsWanted = true,
            IsEdge = isEdge,
        };
    }

    /// <param name="rests">Whether he whom the camera follows does.</param>
    internal void Fade(float seconds, bool rests)
    {
        foreach (ref var cut in _cuts.AsSpan())
        {
            var most = rests && cut.IsLow ? MostOfLow : 1;
            var strength = cut.IsWanted ? Maths.MoveTowards(cut.Strength, most, seconds / CutSeconds)
                : cut.Held > 0 ? cut.Strength
                : cut.Strength - seconds / MendSeconds;
            var stays = strength > 0 && (cut.IsWanted || !cut.IsEdge) && cut.Wall.Exists();
            cut = stays ? cut with { Strength = strength, Held = cut.Held - seconds, IsWanted = false } : default;
        }
    }

    internal void Clear() => Array.Clear(_cuts);

    int PlaceOf(Collider? wall)
    {
        for (var i = 0; i < MostWalls; i++)
        {
            if (_cuts[i].Wall == wall)
                return i;
        }

        return -1;
    }

    int Weakest()
    {
        var weakest = 0;
        for (var i = 1; i < MostWalls; i++)
            weakest = Claim(_cuts[i]) < Claim(_cuts[weakest]) ? i : weakest;
        return weakest;

        static float Claim(in Cut cut) => cut.Strength + (cut.IsWanted ? 2 : 0);
    }

    public readonly record struct Cut(Collider Wall, float Strength)
    {
        internal bool IsWanted { get; init; }

        /// <summary>And the camera is not in it.</summary>
        internal bool IsLow { get; init; }

        /// <summary>Seconds before it mends.</summary>
        internal float Held { get; init; }

        /// <summary>It is back as soon as the camera is, because nothing beyond it is meant to be seen.</summary>
        public bool IsEdge { get; init; }
    }
}
