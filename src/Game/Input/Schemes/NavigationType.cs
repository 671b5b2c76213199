namespace Zarvel.Game.Input;

/// <summary>The control schemes: gestures, on-screen buttons, or keyboard and mouse.</summary>
public enum NavigationType
{
    Buttonless,
    Classic,
    Physical,
}
