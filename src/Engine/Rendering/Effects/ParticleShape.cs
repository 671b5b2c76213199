namespace Zarvel.Engine;

/// <summary>The pictures of particles and billboards.</summary>
public enum ParticleShape
{
    /// <summary>A glow that fades towards its edge.</summary>
    Soft,

    Disc,
    Ring,

    /// <summary>A lumpy cloud, lit from above.</summary>
    Puff,

    /// <summary>A burnt spot with a ragged edge.</summary>
    Mark,

    /// <summary>A spark, stretched along its way.</summary>
    Streak,

    /// <summary>A stretch of a line, with soft sides.</summary>
    Band,

    /// <summary>A tumbling scrap of paper.</summary>
    Scrap,

    /// <summary>A stretch of a solid line with dark edges. Its size is a share of the picture's height, however far away it is.</summary>
    Cord,
}
