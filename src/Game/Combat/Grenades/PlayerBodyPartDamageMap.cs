namespace Zarvel.Game.Combat;

/// <summary>What one blast would do to each body part in its reach, by fighter.</summary>
public sealed class PlayerBodyPartDamageMap
{
    public List<PlayerBodyPartDamage> Players { get; } = [];

    public void AddBone(PlayerRuntimeIdentity identity, BodyPart bodyPart, float damage, Vector3 hitPosition) =>
        GetOrCreate(identity).BodyParts.Add(new BodyPartDamage(damage, hitPosition, bodyPart));

    PlayerBodyPartDamage GetOrCreate(PlayerRuntimeIdentity identity)
    {
        if (Players.FirstWith(identity, player => player.PlayerRuntimeIdentity) is { } known)
            return known;

        Players.Add(new PlayerBodyPartDamage(identity));
        return Players[^1];
    }
}

/// <summary>The body parts of one fighter that a blast reaches.</summary>
public sealed record PlayerBodyPartDamage(PlayerRuntimeIdentity PlayerRuntimeIdentity)
{
    public List<BodyPartDamage> BodyParts { get; } = [];

    public BodyPartDamage? GetBodyPartWithHighestDamage() => BodyParts.MaxBy(part => part.Damage);
}

/// <summary>What a blast would do to one body part.</summary>
public sealed record BodyPartDamage(float Damage, Vector3 HitPosition, BodyPart BodyPart)
{
    public override string ToString() => $"Damage: {Damage}, HitPosition: {HitPosition}, BodyPart: {BodyPart}";
}
