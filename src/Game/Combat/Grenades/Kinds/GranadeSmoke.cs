namespace Zarvel.Game.Combat;

/// <summary>Leaves a cloud, which is its explosion effect.</summary>
public sealed class GranadeSmoke : GranadeBase
{
    public override void Use()
    {
        if (NotServer())
            return;
        SendExplosionReq();
        base.Use();
    }
}
