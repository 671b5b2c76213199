namespace Zarvel.Game.Progression;

/// <summary>Points on their way to a goal, as a text and a bar.</summary>
public static class PointsBar
{
    /// <summary>A goal of nothing is reached.</summary>
    public static void Show(Label text, UIDeltaSizeProgressBar bar, int points, int goal)
    {
        text.Set($" <color=#B8DCED>{points}</color><color=#4F48FF>  /  </color>{goal}");
        bar.SetSizePercentage(goal > 0 ? points / (float)goal : 1);
    }
}
