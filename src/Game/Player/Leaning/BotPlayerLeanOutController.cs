namespace Zarvel.Game.Player;

/// <summary>A bot leans out as far as its tasks say.</summary>
public sealed class BotPlayerLeanOutController : PlayerLeanOutController
{
    protected override bool SteeredByServer => true;

    public void SetDragLeanOut(float leanOut) => DragLeanOut = Maths.Clamp01(leanOut);
}
