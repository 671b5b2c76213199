namespace Zarvel.Game.Combat;

/// <summary>The mount in a character model for the handle of a carried shield.</summary>
public sealed class ShieldHolderContainer : Component
{
    public void SetVisible(bool visible) => SceneObject.Active = visible;
}
