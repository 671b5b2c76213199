namespace Zarvel.Game.Hud;

/// <summary>Parts of a whole, for bars and rings.</summary>
static class Shares
{
    /// <summary>Nothing when the whole is nothing: maxima are 0 until a hero is applied, and some heroes wear no armour.</summary>
    public static float Of(float part, float whole) => whole > 0 ? Math.Max(part / whole, 0) : 0;
}
