namespace Zarvel.Game.Player;

/// <summary>Holds a character's third-person and first-person model and shows one of them at a time.</summary>
public sealed class PlayerModelContainer : Component
{
    public required SceneObject TppContainer { get; init; }

    public required SceneObject FppContainer { get; init; }

    public void EnableTppModel()
    {
        FppContainer.Active = false;
        TppContainer.Active = true;
        Post(new PlayerModelChangedToTPPEvent(SceneObject.Root.Id));
    }

    public void EnableFppModel()
    {
        TppContainer.Active = false;
        FppContainer.Active = true;
        Post(new PlayerModelChangedToFPPEvent(SceneObject.Root.Id));
    }

    public SceneObject GetActiveContainer()
    {
        if (UsingTppContainer())
            return TppContainer;
        if (UsingFppContainer())
            return FppContainer;

        Log.Error("No model container is active", this);
        return TppContainer;
    }

    public bool UsingTppContainer() => TppContainer.Active;

    public bool UsingFppContainer() => FppContainer.Active;
}
