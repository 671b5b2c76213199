namespace Zarvel.Testing;

/// <summary>Plays by touch: fingers that stay where they were put until they are moved or lifted.</summary>
public sealed class Thumbs(TestApp app)
{
    public const int Left = 1;
    public const int Right = 2;
    public const int Third = 3;

    readonly Dictionary<int, Vector2> _places = [];

    /// <summary>A free spot of the half on which a thumb runs.</summary>
    public static Vector2 OnStick => Screen.Size * new Vector2(0.2f, 0.35f);

    /// <summary>A free spot of the half on which a thumb aims.</summary>
    public static Vector2 OnPanel => Screen.Size * new Vector2(0.62f, 0.5f);

    public static Vector2 On<TButton>(Func<TButton, bool>? which = null) where TButton : Component =>
        Scenes.Live<TButton>().ToArray().First(which ?? (_ => true)).SceneObject.Need<Widget>().ScreenRect.Centre;

    public void Put(int finger, Vector2 pixel)
    {
        Controls.Point(finger, _places[finger] = pixel, down: true);
        app.Step();
    }

    /// <summary>Moves the fingers together, by so many pixels in each of so many frames.</summary>
    public void Move(Vector2 pixels, int frames, params int[] fingers)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            Array.ForEach(fingers, finger => Controls.Point(finger, _places[finger] += pixels, down: true));
            app.Step();
        }
    }

    public void MoveTo(int finger, Vector2 pixel, int frames = 8) => Move((pixel - _places[finger]) / frames, frames, finger);

    public void Lift(int finger, Vector2 lastMove = default)
    {
        Controls.Point(finger, _places[finger] + lastMove, down: false);
        app.Step();
    }

    public void Tap(Vector2 pixel)
    {
        Put(Right, pixel);
        Lift(Right);
    }

    /// <summary>A quick stroke that leaves the glass while it still moves.</summary>
    public void Flick(int finger, Vector2 from, Vector2 direction)
    {
        var step = direction * ScreenUtils.InchesToPixels(0.13f);
        Put(finger, from);
        Move(step, frames: 4, finger);
        Lift(finger, step);
    }

    /// <summary>Drags a finger that is down, correcting by eye, until the crosshair is on the point.</summary>
    public void AimAt(int finger, Vector3 point, int frames = 40)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            var crosshair = Scenes.Find<UICrosshairTracker>()!.GetCrosshairPosition();
            var miss = Camera.Main!.ToScreen(point).XY - crosshair;
            Move(Vector2.Clamp(miss * new Vector2(0.06f, 0.1f), new(-10), new(10)), frames: 1, finger);
        }
    }
}
