namespace Zarvel.Game.Player;

/// <summary>How the cover search rated one place.</summary>
public readonly record struct CoverSearchDebugData(Vector3 Position, float Distance, float Angle, float DistanceScore, float AngleScore)
{
    public float Total => AngleScore + DistanceScore;

    public override string ToString() =>
        $"Angle: {Angle:N2}\nScore: {AngleScore:N2}\nDistance: {Distance:N2}\nScore: {DistanceScore:N2}\nTotal: {Total:N2}\n";
}
