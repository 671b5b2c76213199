namespace Zarvel.Content;

/// <summary>A camera's flight through a room, easing from key to key.</summary>
public sealed record RoomFilm(string Name, float Seconds, RoomFilm.Key[] Camera)
{
    /// <summary>An inactive object that, when activated, flies the camera once and then tells so.</summary>
    public SceneObject Create(VirtualCamera camera, Action ended) => new SceneObject(Name) { Active = false }
        .Add(new Timeline(Seconds, time =>
        {
            Aim(camera, time);
            if (time >= Seconds)
                ended();
        }))
        .SceneObject;

    void Aim(VirtualCamera camera, float time)
    {
        var next = 1;
        while (next < Camera.Length - 1 && Camera[next].Time < time)
            next++;

        var (from, to) = (Camera[next - 1], Camera[next]);
        var share = Ease.InOutSine.At(Maths.InverseLerp(from.Time, to.Time, time));
        camera.SceneObject.Position = Vector3.Lerp(from.At, to.At, share);
        camera.SceneObject.LookAt(Vector3.Lerp(from.To, to.To, share));
        camera.Fov = float.Lerp(from.Fov, to.Fov, share);
    }

    /// <summary>The view at one moment.</summary>
    public sealed record Key(float Time, Vector3 At, Vector3 To, float Fov);
}
