namespace Zarvel.Game.Combat;

/// <summary>Not built yet: the outline round a fighter's model that tells friend from foe through covers.</summary>
public sealed class PlayerOutline : Component
{
    /// <summary>Called whenever the fighter has a new model.</summary>
    public void Initialize()
    {
    }
}
