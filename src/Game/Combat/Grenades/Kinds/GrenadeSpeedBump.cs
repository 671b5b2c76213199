namespace Zarvel.Game.Combat;

/// <summary>Leaves a puddle on the ground below it that slows whoever wades through.</summary>
public sealed class GrenadeSpeedBump : GranadeBase
{
    public required Template _slowdownTemplate;

    public override void Use()
    {
        if (NotServer())
            return;
        ServerSpawnSlowdownEffect(SceneObject.Position);
        SendExplosionReq();
        base.Use();
    }

    void ServerSpawnSlowdownEffect(Vector3 position)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Up, float.DegreesToRadians(App.Current.Random.Range(0, 360)));
        NetworkManager.Spawn(_slowdownTemplate, new Pose(position with { Y = 0 }, turn));
    }
}
