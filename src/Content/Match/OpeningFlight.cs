namespace Zarvel.Content;

/// <summary>The cutscene of a player's first matches: the camera backs down the whole line, from the goal to his own base.</summary>
public static class OpeningFlight
{
    const float Seconds = 4;
    const float FirstTimeSeconds = 6;

    // In every arena this way is free: above the covers, and below the roofs, wires and cranes.
    static readonly Vector3 From = new(-2, 5, Arena.Length * 0.2f);
    static readonly Vector3 To = new(-3, 5, -Arena.Length * 0.47f);
    static readonly Vector3 Goal = new(0, 0, Arena.Length * 0.45f);

    public static SceneObject Create()
    {
        var player = new GameStartTimelinePlayer
        {
            Blue = Flight(Seconds, 0),
            Red = Flight(Seconds, 180),
            FirstTimeBlue = Flight(FirstTimeSeconds, 0),
        };
        return new SceneObject("Opening") { player, player.Blue, player.Red, player.FirstTimeBlue };
    }

    static Timeline Flight(float seconds, float turn)
    {
        var side = Quaternion.Euler(0, turn, 0);
        var camera = new SceneObject("Flight") { Active = false };
        camera.Add(new VirtualCamera { BlendSeconds = 0, Priority = 1 });
        return camera.Add(new Timeline(seconds, time =>
        {
            camera.Position = side * Vector3.Lerp(From, To, Ease.InOutSine.At(time / seconds));
            camera.LookAt(side * Goal);
        }));
    }
}
