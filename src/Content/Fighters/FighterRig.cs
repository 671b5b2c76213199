namespace Zarvel.Content;

/// <summary>The bare objects of a fighter, which his components are given when the template is made.</summary>
public sealed class FighterRig
{
    const float WallCheckHeight = 0.5f;

    public FighterRig(string name, bool isBot)
    {
        IsBot = isBot;
        Root = new SceneObject(name) { Tag = Tags.Player, Layer = GameLayers.Player };
        Character = Root.Add(new SceneObject("Character")).Add(new PlayerCharacterContainer { CameraContainer = CameraContainer });
        Character.SceneObject.Add(CharacterParent);
        Root.Add(WallCheck);

        // A person's view turns freely round his body. A bot looks where its body faces, or the two would fight over the direction.
        (isBot ? Character.SceneObject : Root).Add(CameraContainer);
        CameraTarget = CameraContainer.Add(new SceneObject("Camera Target") { new PlayerCameraTarget() });
        CameraTarget.LocalPosition = Vector3.Up * Values.Named<float>("Height", nameof(PlayerCameraTarget));
    }

    public bool IsBot { get; }

    /// <summary>At the feet. It never turns.</summary>
    public SceneObject Root { get; }

    /// <summary>Turns the body, and shifts it sideways for leaning out.</summary>
    public PlayerCharacterContainer Character { get; }

    /// <summary>Where the hero's model is put.</summary>
    public SceneObject CharacterParent { get; } = new("Model");

    /// <summary>The pivot at the feet whose yaw is the look direction.</summary>
    public SceneObject CameraContainer { get; } = new("Camera Container");

    /// <summary>Above the pivot at the height of the eyes; it has the pitch.</summary>
    public SceneObject CameraTarget { get; }

    public SceneObject WallCheck { get; } = new("Wall Check") { LocalPosition = Vector3.Up * WallCheckHeight };

    /// <summary>Adds components to the root, in this order.</summary>
    public void Add(params ReadOnlySpan<Component> components)
    {
        foreach (var component in components)
            Root.Add(component);
    }
}
