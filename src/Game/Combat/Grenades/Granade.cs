namespace Zarvel.Game.Combat;

/// <summary>The frag grenade: hurts friend and foe once each, by the body part that its blast strikes hardest.</summary>
public class Granade : GranadeBase
{
    // The ray to a box aims at its middle and must not stop just short of it.
    const float BoxRayMargin = 0.1f;

    public required DamageSO _damageSettings;

    public override void Use()
    {
        if (NotServer())
            return;
        TakeEffect();
        SendExplosionReq();
        base.Use();
    }

    /// <summary>What it does to those in its reach; kinds that go off like a frag do something else.</summary>
    protected virtual void TakeEffect() => DealDamage();

    void DealDamage()
    {
        var map = new PlayerBodyPartDamageMap();
        foreach (var collider in CollidersInReach())
        {
            if (collider.Get<BodyPart>() is { } part)
                Reach(part, collider, map);
            else if (collider.Get<Destructible>() is { } box)
                Reach(box);
        }

        foreach (var player in map.Players)
        {
            var worst = player.GetBodyPartWithHighestDamage()!;
            player.PlayerRuntimeIdentity.Get<PlayerVitals>()!.DealDamage(
                worst.Damage, DamageSource.Grenade, WeaponSettingsSO.WeaponType.Grenades, WeaponIdentifier.GetId(Settings.GranadeType),
                headshot: false, SceneObject.Position, OwnerNetId, player.PlayerRuntimeIdentity.MappedNetId, worst.HitPosition,
                Settings.RagdollWeaponForce);
        }
    }

    void Reach(BodyPart part, Collider collider, PlayerBodyPartDamageMap map)
    {
        var place = part.SceneObject.Position;
        var sheltered = Physics.Line(SceneObject.Position, place, _damageSettings.WallCollissionLayerCheck, triggers: false).Found;
        if (sheltered || part.Get<PlayerRuntimeIdentity>(In.Parents) is not { } player)
            return;

        var bonus = Settings.LevelUpgrades.ElementAtOrDefault(GrenadeLevel).DamageIncrease / 100f;
        var share = _damageSettings.DamageMultiplierOverRadius.Evaluate(ShareOfRadius(place)) + bonus;
        var damage = share * _damageSettings.GetDamage(part.Type, DamageSO.DamageSourceType.Grenade);
        map.AddBone(player, part, damage, collider.ClosestPoint(SceneObject.Position));
    }

    // Boxes do not shelter each other, and they suffer most at the rim of the blast.
    void Reach(Destructible box)
    {
        var way = box.SceneObject.Position - SceneObject.Position;
        var first = Physics.Cast(SceneObject.Position, way, way.Length() + BoxRayMargin, _damageSettings.WallCollissionLayerCheck);
        if (first.Collider?.Get<Destructible>() != null)
            box.DealDamage(ShareOfRadius(box.SceneObject.Position) * box.Settings.GranadeDamage);
    }

    float ShareOfRadius(Vector3 place) => Math.Min(Vector3.Distance(place, SceneObject.Position) / Settings.ExplosionRadius, 1);
}
