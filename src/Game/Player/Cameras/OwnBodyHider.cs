/*
 * While the fighter is steered, each camera update measures how far the camera is from his eyes
 * and hides or shows his model's renderers. The list of hidden renderers doubles as the state:
 * empty means that nothing is hidden by this class.
 */
namespace Zarvel.Game.Player;

/// <summary>Hides the local fighter while walls press the camera so close that it would look out of his head.</summary>
public sealed class OwnBodyHider : SteeredComponent
{
    const float NearestView = 0.6f;

    readonly List<Renderer> _hidden = [];

    public required SceneObject Eyes { private get; init; }
    public required SceneObject Model { private get; init; }

    protected override void OnSteeringStarted() => Camera.Updated += FollowCamera;

    protected override void OnSteeringStopped() => Camera.Updated -= FollowCamera;

    void FollowCamera()
    {
        var tooClose = Camera.Main is { } camera && Vector3.Distance(camera.SceneObject.Position, Eyes.Position) < NearestView;
        if (!tooClose)
            Show();
        else if (_hidden.Count == 0)
            Hide();
    }

    void Hide()
    {
        Model.GetAll(_hidden, In.Children, inactive: true);
        // Renderers that are already off are dropped from the list, or Show would turn on what
        // something else had switched off.
        _hidden.RemoveAll(static renderer => !renderer.Enabled);
        _hidden.ForEach(static renderer => renderer.Enabled = false);
    }

    void Show()
    {
        _hidden.ForEach(static renderer => renderer.Enabled = true);
        _hidden.Clear();
    }
}
