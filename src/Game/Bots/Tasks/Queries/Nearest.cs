namespace Zarvel.Game.Bots;

/// <summary>Keeps, of the objects offered to it, the one nearest to a point; of two equally near, the first.</summary>
struct Nearest(Vector3 point)
{
    float _distance = float.PositiveInfinity;

    public SceneObject? Found { get; private set; }

    public void Offer(SceneObject candidate)
    {
        var distance = Vector3.Distance(point, candidate.Position);
        if (distance < _distance)
            (Found, _distance) = (candidate, distance);
    }
}
