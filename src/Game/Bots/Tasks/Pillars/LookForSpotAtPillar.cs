namespace Zarvel.Game.Bots;

/// <summary>Writes a random walkable spot on which a bot counts for a pillar; it fails when the one drawn is none.</summary>
public sealed class LookForSpotAtPillar : TreeAction
{
    /// <summary>Of the pillar's radius: a bot that stops short, or is jostled, is still inside.</summary>
    const float InnerShare = 0.8f;

    readonly Shared<SceneObject?> _pillar = new();
    readonly Shared<Vector3> _outPosition = new();

    protected override TreeStatus OnUpdate()
    {
        if (_pillar.Value is not { } pillar)
            return TreeStatus.Failure;
        var radius = pillar.Need<Collider>().Radius * InnerShare;
        var drawn = pillar.Position + (App.Current.Random.InsideUnitCircle * radius).OnFloor;
        if (!Navigation.Nearest(drawn, radius, out var ground) || Vector3.Distance(ground, pillar.Position) > radius)
            return TreeStatus.Failure;
        _outPosition.Value = ground;
        return TreeStatus.Success;
    }
}
