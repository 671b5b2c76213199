namespace Zarvel.Content;

/// <summary>Which canvas lies over which. The screens of the stack take 101 and up by themselves.</summary>
public static class CanvasOrder
{
    public const int WorldMarks = 0;
    public const int Hud = 10;
    public const int DeveloperHud = 40;
    public const int Menu = 50;
    public const int TutorialHints = 790;
    public const int TutorialFinger = 800;
    public const int Toast = 900;
    public const int LoadingScreen = 1000;
    public const int YardIntro = 1010;
    public const int Fade = 1100;
    public const int Console = 1200;
}
