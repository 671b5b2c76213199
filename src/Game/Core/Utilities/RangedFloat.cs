namespace Zarvel.Game.Core;

/// <summary>A range from which a number is drawn.</summary>
public readonly record struct RangedFloat(float Min, float Max)
{
    /// <summary>A random number of the range, both ends included.</summary>
    public float Draw() => App.Current.Random.Range(Min, Max);
}
