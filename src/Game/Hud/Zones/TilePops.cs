namespace Zarvel.Game.Hud;

/// <summary>How a zone's tile pops when the zone is taken, and when it is lost ("off"). Times are for one way.</summary>
public sealed record TilePops(Ease Ease, float AnimationTime, float Scale, Ease EaseOff, float AnimationTimeOff, float ScaleOff);
