namespace Zarvel.Engine;

/// <summary>Picks the velocity nearest to the wanted one that does not run into anybody.</summary>
readonly ref struct Avoidance(NavMesh mesh, Vector2 position, Vector2 present, Vector2 wanted, ReadOnlySpan<Avoidance.Body> others)
{
    /// <summary>Meetings further ahead than this many seconds do not count.</summary>
    const float Horizon = 1.5f;
    const float ImminentSeconds = 0.25f;
    const float GroundLookAheadSeconds = 0.2f;
    const int Directions = 12;

    const float MeetingCost = 2.2f;
    const float ImminentCost = 1;
    const float OffGroundCost = 0.8f;
    const float ChangeCost = 0.15f;

    readonly ReadOnlySpan<Body> _others = others;

    /// <summary>Somebody to keep clear of; the clearance is the distance between the two middles.</summary>
    public readonly record struct Body(Vector2 Position, Vector2 Velocity, float Clearance);

    public Vector2 Choose()
    {
        if (wanted == Vector2.Zero || Meetings(wanted) == 0)
            return wanted;

        var best = Vector2.Zero;
        var least = Cost(best);
        var turn = Matrix3x2.CreateRotation(MathF.Tau / Directions);
        var direction = wanted;
        for (var i = 0; i < 2 * Directions; i++)
        {
            var candidate = i < Directions ? direction : direction / 2;
            var cost = Cost(candidate);
            if (cost < least)
                (best, least) = (candidate, cost);
            direction = Vector2.Transform(direction, turn);
        }
        return best;
    }

    float Cost(Vector2 velocity) =>
        (Vector2.Distance(velocity, wanted) + ChangeCost * Vector2.Distance(velocity, present)) / wanted.Length()
        + Meetings(velocity)
        + (velocity == Vector2.Zero || mesh.Covers(position + velocity * GroundLookAheadSeconds) ? 0 : OffGroundCost);

    float Meetings(Vector2 velocity)
    {
        float cost = 0;
        foreach (var other in _others)
        {
            var seconds = SecondsToContact(other, velocity);
            if (seconds < Horizon)
                cost += MeetingCost * (1 - seconds / Horizon) + (seconds < ImminentSeconds ? ImminentCost : 0);
        }
        return cost;
    }

    float SecondsToContact(Body other, Vector2 velocity)
    {
        var apart = other.Position - position;
        var closing = velocity - other.Velocity;
        var approach = Vector2.Dot(apart, closing);
        var discriminant = approach * approach - closing.LengthSquared() * (apart.LengthSquared() - other.Clearance * other.Clearance);
        if (approach <= 0 || discriminant <= 0)
            return float.PositiveInfinity;

        return Math.Max(0, (approach - MathF.Sqrt(discriminant)) / closing.LengthSquared());
    }
}
