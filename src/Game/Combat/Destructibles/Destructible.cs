namespace Zarvel.Game.Combat;

/// <summary>A box that shots and blasts wear down. It vanishes at zero, and comes back after a while or with the next round.</summary>
public sealed class Destructible : NetworkComponent, IDamageable
{
    /// <summary>Raised on every peer when the box vanishes or is back.</summary>
    public event Action? AliveChanged;

    [Synced(nameof(SyncLife))] public float LifePoints { get; private set => Set(ref field, value); }

    public required DestructibleSO Settings { get; init; }

    public bool IsAlive => LifePoints > 0;

    public (int X, int Y) GridPosition { get; private set; }

    public Collider Collider => field ??= SceneObject.Need<Collider>(In.Children);

    /// <summary>All the room that it needs to come back: where it waits, and its way down from there.</summary>
    public Box ReturnSpace => Positioner?.FallSpace ?? Collider.Bounds;

    Renderer Renderer => field ??= SceneObject.Need<Renderer>(In.Children);
    DestructiblePositioner? Positioner => field ??= Get<DestructiblePositioner>();

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e)
    {
        StopRoutines();
        Regenerate(forcedRegeneration: true);
    }

    public void DealDamage(float damage)
    {
        if (NotServer() || !IsAlive)
            return;

        SyncLife(LifePoints, MathF.Max(LifePoints - damage, 0));
        if (IsAlive)
            return;

        Positioner?.MoveToLastPositionHierarchy();
        Run(AskToRegenerate());
    }

    public void Regenerate(bool forcedRegeneration)
    {
        if (NotServer())
            return;

        SyncLife(LifePoints, Settings.InitialLife);
        if (!forcedRegeneration)
            Positioner?.MoveNextToDesiredPositions();
    }

    public void SyncLife(float old, float life)
    {
        LifePoints = life;
        Renderer.Material = Settings.GetMaterial(life);
        if (Collider.Enabled == IsAlive)
            return;

        Collider.Enabled = Renderer.Enabled = IsAlive;
        AliveChanged?.Invoke();
    }

    protected override void OnStartServer()
    {
        var cell = Utilities.ConvertToVectorInt(SceneObject.Position);
        GridPosition = (cell.X, cell.Z);
        Regenerate(forcedRegeneration: true);
        Register(this);
    }

    // Who joins while the box is gone is told a life of 0, which is no change and runs no hook.
    protected override void OnStartClient() => SyncLife(LifePoints, LifePoints);

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    IEnumerator<Wait> AskToRegenerate()
    {
        if (Settings.RegenerationTimer > 0)
            yield return Wait.Seconds(Settings.RegenerationTimer);
        Post(new RegenerationRequestEvent(this));
    }
}
