namespace Zarvel.Game.Bots;

/// <summary>Keeps, of the objects offered to it, the one nearest to a point; of two equally near, the first.</summary>
struct Nearest(Vector3 point)
{
    float _distance = float.PositiveInfinity;

    public SceneObject? Found { get; private set; }

    public static SceneObject? LivingBot(TeamManager teams, int teamId, Vector3 point)
    {
        var nearest = new Nearest(point);
        foreach (var player in teams.Players.Values)
        {
            if (player.IsBot && player.TeamId == teamId && player.Vitals.IsAlive)
                nearest.Offer(player.SceneObject);
        }

        return nearest.Found;
    }

    public void Offer(SceneObject candidate)
    {
        var distance = Vector3.Distance(point, candidate.Position);
        if (distance < _distance)
            (Found, _distance) = (candidate, distance);
    }
}
