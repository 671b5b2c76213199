namespace Zarvel.Game.Player;

/// <summary>Thins out a fighter who is so close to the camera that he would hide the fight or be seen from inside.</summary>
public sealed class NearBodyHider : NetworkComponent
{
    /// <summary>How far below the eyes the trunk reaches, which a lowered camera meets.</summary>
    const float Trunk = 0.7f;

    /// <summary>By the distance from the camera; short of the nearest at which a camera follows him.</summary>
    static readonly Curve OwnOpacity = new((0.5f, 0), (1.1f, 1));

    /// <summary>Who passes between the camera and its fighter is only a veil.</summary>
    static readonly Curve OthersOpacity = new((0.9f, 0), (2, 0.3f), (2.3f, 1));

    readonly List<Renderer> _thinned = new(16);

    public required SceneObject Eyes { private get; init; }
    public required SceneObject Model { private get; init; }

    public bool Hides => _thinned.Count > 0;

    protected override void OnEnabled() => Camera.Updated += FollowCamera;

    protected override void OnDisabled() => Camera.Updated -= FollowCamera;

    void FollowCamera()
    {
        // Anew in every frame: he may have been given another model or gun while he was thin.
        SetOpacity(1);
        _thinned.Clear();
        var opacity = Camera.Main is { } camera ? (HasAuthority ? OwnOpacity : OthersOpacity).Evaluate(DistanceTo(camera.Lens)) : 1;
        if (opacity >= 1)
            return;

        Model.GetAll(_thinned, In.Children, inactive: true);
        SetOpacity(opacity);
    }

    float DistanceTo(Vector3 point)
    {
        var eyes = Eyes.Position;
        return Vector3.Distance(point, eyes with { Y = Maths.Clamp(point.Y, eyes.Y - Trunk, eyes.Y) });
    }

    void SetOpacity(float opacity)
    {
        foreach (var renderer in _thinned)
            renderer.Opacity = opacity;
    }
}
