namespace Zarvel.Game.Input;

/// <summary>A control scheme: gestures, on-screen buttons, or keyboard and mouse.</summary>
public enum NavigationType
{
    Buttonless,
    Classic,
    Physical,
}
