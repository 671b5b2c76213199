namespace Zarvel.Game.Input;

/// <summary>
/// The control schemes: gestures, on-screen buttons, or keyboard and mouse. Stored as its number, so a new one goes to the end.
/// </summary>
public enum NavigationType
{
    Buttonless,
    Classic,
    Physical,
}
