namespace Zarvel.Game.Combat;

/// <summary>Has the server launch a grenade, or the match ball, from a fighter.</summary>
public abstract class Thrower : NetworkComponent
{
    // Long enough for a thrown body to get clear of its thrower.
    const float PassThroughSeconds = 1;

    // Far beyond any honest throw. Without limits a peer could send a grenade to where no client accepts its position.
    const float FarthestStart = 1e4f;
    const float MostSpeed = 100;
    const float LongestFuseSeconds = 10;

    // Nobody throws so fast, and a rain of grenades would bring the server to a halt.
    const float LeastSecondsBetweenThrows = 0.25f;

    /// <summary>How many grenades of one kind a fighter carries.</summary>
    public sealed class GrenadeStatus(GranadeSO settings, int availableCount)
    {
        public GranadeSO Settings => settings;
        public int AvailableCount { get; set; } = availableCount;
        public bool IsAvailable => AvailableCount > 0;
    }

    [Inject] GrenadeListSO _grenades = null!;
    [Inject] BallManager? _ballManager = null;

    float _nextThrowTime;

    /// <summary>Whether a grenade is in the hand.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The index of the grenade that the others see in his hand, or -1.</summary>
    [Synced(nameof(SyncShownGrenade))] public int ShownGrenade { get; private set => Set(ref field, value); } = -1;

    /// <summary>Where throws start and which way they go.</summary>
    public SceneObject? AimTransform { get; private set; }

    protected GrenadeListSO Grenades => _grenades;

    public void SetThrowerActive(bool active) => IsActive = active;

    public void SetAimTransform(SceneObject? aimTransform) => AimTransform = aimTransform;

    /// <summary>Lets the others see a grenade in his hand, or with none his weapon again.</summary>
    public void ShowInHand(GranadeSO? grenade)
    {
        var index = Array.IndexOf(_grenades.Grenades, grenade);
        if (IsServer)
            ShownGrenade = index;
        else
            CmdShowInHand(index);
    }

    public void SpawnAndThrowGrenade(Vector3 position, Vector3 velocity, Vector3 gravity, float timer, int grenadeIndex, int grenadeLevel)
    {
        if (IsServer)
            ServerSpawnAndThrowGrenade(position, velocity, gravity, timer, grenadeIndex, grenadeLevel);
        else
            CmdSpawnAndThrowGrenade(position, velocity, gravity, timer, grenadeIndex, grenadeLevel);
    }

    [Command]
    public void CmdSpawnAndThrowGrenade(
        Vector3 position, Vector3 velocity, Vector3 gravity, float timer, int grenadeIndex, int grenadeLevel)
    {
        if (Sent(position, velocity, gravity, timer, grenadeIndex, grenadeLevel))
            return;
        if (position.Length() > FarthestStart || Math.Max(velocity.Length(), gravity.Length()) > MostSpeed || timer > LongestFuseSeconds)
            return;
        if (Time.Now < _nextThrowTime || !SceneObject.Need<PlayerTeamController>().CanAttackFrom(position))
            return;

        _nextThrowTime = Time.Now + LeastSecondsBetweenThrows;
        ServerSpawnAndThrowGrenade(position, velocity, gravity, timer, grenadeIndex, grenadeLevel);
    }

    public void ServerSpawnAndThrowGrenade(
        Vector3 position, Vector3 velocity, Vector3 gravity, float timer, int grenadeIndex, int grenadeLevel)
    {
        if (NotServer())
            return;
        if (_grenades.Grenades.ElementAtOrDefault(grenadeIndex) is not { } settings)
            return;

        if (settings.GranadeType != GrenadeType.Ball)
        {
            var grenade = SpawnGrenade(grenadeIndex, position, Get<PlayerRuntimeIdentity>()!.MappedNetId, grenadeLevel);
            Launch(grenade.SceneObject, velocity, gravity);
            grenade.Activate(timer);
        }
        else if (_ballManager is { Ball: { } ball } && _ballManager.PlayerWithBall?.SceneObject == SceneObject)
        {
            _ballManager.Unequip(setIsKinematic: false);
            ball.SceneObject.Position = position;
            Launch(ball.SceneObject, velocity, gravity);
        }
    }

    /// <summary>Lets a collider pass through the others for a while.</summary>
    public void IgnoreCollisionForSeconds(Collider colliderIgnoring, List<Collider> others, float ignoreDuration)
    {
        Run(Ignore());

        IEnumerator<Wait> Ignore()
        {
            foreach (var other in others)
                Physics.IgnorePair(colliderIgnoring, other);
            yield return Wait.Seconds(ignoreDuration);
            foreach (var other in others)
                Physics.IgnorePair(colliderIgnoring, other, ignore: false);
        }
    }

    [Command]
    void CmdShowInHand(int grenadeIndex)
    {
        if (Sent(grenadeIndex))
            return;
        ShowInHand(_grenades.Grenades.ElementAtOrDefault(grenadeIndex));
    }

    // His own client has changed what he holds already.
    void SyncShownGrenade(int old, int index)
    {
        if (!HasAuthority)
            SceneObject.Need<PlayerWeaponController>().ShowGrenadeOrWeapon(_grenades.Grenades.ElementAtOrDefault(index));
    }

    GranadeBase SpawnGrenade(int index, Vector3 position, uint ownerNetId, int grenadeLevel)
    {
        Log.Info($"SpawnGrenade index: {index}. startPosition: {position}, ownerNetId: {ownerNetId}");
        var template = CombatTemplates.Grenade(_grenades.Grenades[index]);
        var grenade = NetworkManager.Spawn(template, new Pose(position, Quaternion.Identity)).Get<GranadeBase>()!;
        grenade.SetGrenadeLevel(grenadeLevel);
        grenade.SetGrenadeOwner(ownerNetId);
        return grenade;
    }

    void Launch(SceneObject thrown, Vector3 velocity, Vector3 gravity)
    {
        // A throw starts at the camera behind the fighter, or inside a bot's head: it would bounce off the thrower himself.
        IgnoreCollisionForSeconds(thrown.Need<Collider>(), SceneObject.GetAll<Collider>(In.Children), PassThroughSeconds);

        thrown.GetOrAdd<RigidbodyGravity>().Acceleration = gravity;
        var body = thrown.Need<RigidBody>();
        body.Kinematic = false;
        body.AngularVelocity = Vector3.Zero;
        body.Velocity = velocity;
    }
}
