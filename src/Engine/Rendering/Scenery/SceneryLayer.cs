namespace Zarvel.Engine;

/// <summary>How much care a part of the scenery gets when it is drawn.</summary>
public enum SceneryLayer
{
    /// <summary>Shadows fall on it.</summary>
    Stage,

    /// <summary>Too far away for shadows.</summary>
    Backdrop,

    /// <summary>Spectators, who hop; low quality leaves them out.</summary>
    Crowd,
}
