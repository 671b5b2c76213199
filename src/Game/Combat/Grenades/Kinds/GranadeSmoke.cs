namespace Zarvel.Game.Combat;

/// <summary>Leaves a cloud, which is its explosion effect.</summary>
public sealed class GranadeSmoke : Granade
{
    protected override void TakeEffect()
    {
    }
}
