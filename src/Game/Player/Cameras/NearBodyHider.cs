namespace Zarvel.Game.Player;

/// <summary>Hides a fighter who is so close to the camera that he would fill the picture or be seen from inside.</summary>
public sealed class NearBodyHider : NetworkComponent
{
    /// <summary>Less than the camera's distance from the shoulder, so only walls bring it this close.</summary>
    const float NearestOwn = 0.6f;

    const float NearestOther = 1.2f;

    /// <summary>How far below the eyes the trunk reaches, which a lowered camera meets.</summary>
    const float Trunk = 0.7f;

    readonly List<Renderer> _hidden = new(16);

    public required SceneObject Eyes { private get; init; }
    public required SceneObject Model { private get; init; }

    public bool Hides => _hidden.Count > 0;

    protected override void OnEnabled() => Camera.Updated += FollowCamera;

    protected override void OnDisabled() => Camera.Updated -= FollowCamera;

    void FollowCamera()
    {
        var nearest = HasAuthority ? NearestOwn : NearestOther;
        var tooClose = Camera.Main is { } camera && DistanceTo(camera.SceneObject.Position) < nearest;

        // Anew in every frame: he may have been given another model or gun while he was hidden.
        Show();
        if (tooClose)
            Hide();
    }

    float DistanceTo(Vector3 point)
    {
        var eyes = Eyes.Position;
        return Vector3.Distance(point, eyes with { Y = Maths.Clamp(point.Y, eyes.Y - Trunk, eyes.Y) });
    }

    void Hide()
    {
        Model.GetAll(_hidden, In.Children, inactive: true);
        _hidden.RemoveAll(static renderer => !renderer.Enabled);
        _hidden.ForEach(static renderer => renderer.Enabled = false);
    }

    void Show()
    {
        _hidden.ForEach(static renderer => renderer.Enabled = true);
        _hidden.Clear();
    }
}
