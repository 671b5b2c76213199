namespace Zarvel.Game.Input;

/// <summary>How much a long sideways drag speeds up the turn.</summary>
public enum XMultiplierOverDistanceCurveType
{
    Low,
    Medium,
    High,
}
