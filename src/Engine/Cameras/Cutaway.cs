namespace Zarvel.Engine;

/// <summary>The walls between a camera and whom it follows, each with how far it has faded from the picture.</summary>
public sealed class Cutaway
{
    public const int MostWalls = 4;

    const float CutSeconds = 0.1f, MendSeconds = 0.25f;

    readonly Cut[] _cuts = new Cut[MostWalls];

    /// <summary>Those of no strength stand for nothing.</summary>
    public ReadOnlySpan<Cut> Cuts => _cuts;

    /// <summary>From 0, whole, to 1, gone.</summary>
    public float StrengthOf(Collider? wall) => PlaceOf(wall) is >= 0 and var place ? _cuts[place].Strength : 0;

    /// <summary>Asks for a wall to fade in this frame. With too many, it takes the place of the one that has faded least.</summary>
    internal void Want(Collider wall, bool atOnce = false, bool isEdge = false)
    {
        var place = PlaceOf(wall) is >= 0 and var own ? own : Weakest();
        if (atOnce || !_cuts[place].Wanted)
            _cuts[place] = new Cut(wall, atOnce ? 1 : StrengthOf(wall)) { Wanted = true, IsEdge = isEdge };
    }

    internal void Fade(float seconds)
    {
        foreach (ref var cut in _cuts.AsSpan())
        {
            var strength = MathF.Min(cut.Strength + seconds / (cut.Wanted ? CutSeconds : -MendSeconds), 1);
            var stays = strength > 0 && (cut.Wanted || !cut.IsEdge) && cut.Wall.Exists();
            cut = stays ? cut with { Strength = strength, Wanted = false } : default;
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

        static float Claim(in Cut cut) => cut.Strength + (cut.Wanted ? 2 : 0);
    }

    public readonly record struct Cut(Collider Wall, float Strength)
    {
        internal bool Wanted { get; init; }

        /// <summary>It is back as soon as the camera is, because nothing beyond it is meant to be seen.</summary>
        public bool IsEdge { get; init; }
    }
}
