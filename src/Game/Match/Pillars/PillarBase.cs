namespace Zarvel.Game.Match;

/// <summary>Not built yet: a pillar that teams capture.</summary>
public class PillarBase : Component
{
    public string PillarName => SceneObject.Name;
}
