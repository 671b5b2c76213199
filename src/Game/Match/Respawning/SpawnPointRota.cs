namespace Zarvel.Game.Match;

/// <summary>Hands out the spawn points below a zone in turn, so that a team placed at once does not stand in a heap.</summary>
public sealed class SpawnPointRota(SceneObject zone)
{
    readonly List<PlayerSpawnPoint> _points = zone.GetAll<PlayerSpawnPoint>(In.Children, inactive: true);

    /// <summary>The point whose turn it is.</summary>
    public PlayerSpawnPoint? First(Ownership team) => _points.FirstWith(team, point => point.Team);

    public PlayerSpawnPoint? Next(Ownership team)
    {
        if (First(team) is not { } point)
            return null;
        _points.Remove(point);
        _points.Add(point);
        return point;
    }
}
