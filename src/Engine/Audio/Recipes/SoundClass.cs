namespace Zarvel.Engine;

/// <summary>The group of sounds with which a clip is made louder, quieter or ducked.</summary>
public enum SoundBus { World, Interface, Voice, Ambience, Music }

/// <summary>How clips of one kind are mixed. Levels are decibels.</summary>
public sealed record SoundClass
{
    /// <summary>Every clip is scaled to it, so that editing a recipe never changes its place in the mix.</summary>
    public float Loud { get; init; }

    public SoundBus Bus { get; init; }

    /// <summary>Up to here it is heard in full; 0 for sounds that have no place.</summary>
    public float Near { get; init; }

    public float Far { get; init; }

    public int Priority { get; init; }

    /// <summary>Copies of one clip at a time.</summary>
    public int Limit { get; init; } = int.MaxValue;

    public int Variants { get; init; } = 1;

    /// <summary>Each playing is off by up to so many.</summary>
    public float Semitones { get; init; }

    public float Decibels { get; init; }

    /// <summary>To the hall.</summary>
    public float Send { get; init; }

    /// <summary>For the listener's own steps and gear.</summary>
    public float Own { get; init; }
}
