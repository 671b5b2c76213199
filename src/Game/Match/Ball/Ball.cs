/*
 * Keeps the ball's carrier, team and visibility in step between server and clients. BallManager
 * calls SetCarrier, SetKinematic and PlaceAt on the server; SetCarrier stores whom LateStep
 * follows and runs the two sync hooks, which clients reach through the synced properties. Refresh
 * then turns the body's collider and the visible ball on or off.
 */
namespace Zarvel.Game.Match;

/// <summary>The ball of a match. Loose it is a body on the server; carried it is hidden, and follows its carrier.</summary>
public sealed class Ball : NetworkComponent, ILateStep
{
    SceneObject? _carrier;

    [Synced(nameof(SyncIsCarried))] public bool IsCarried { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncTeam))] public int Team { get; private set => Set(ref field, value); }

    public required SceneObject VisibleBall { get; init; }
    public required BallChangingColor BallColor { private get; init; }
    public required BallPickupTrigger PickupTrigger { private get; init; }

    public Collider Collider => field ??= SceneObject.Need<Collider>();
    public Collider PickupCollider => PickupTrigger.SceneObject.Need<Collider>();
    public RigidBody Rigidbody => field ??= SceneObject.Need<RigidBody>();
    public float Radius => Collider.Radius;
    public Vector3 Position => SceneObject.Position;

    public void LateStep()
    {
        if (IsServer && _carrier.Exists())
            SceneObject.Position = _carrier.Position;
    }

    public void SetCarrier(PlayerBallController? carrier)
    {
        if (NotServer())
            return;
        _carrier = carrier?.SceneObject;
        // The hooks are called by hand so that the server recolours and refreshes too, which is
        // why they write the properties themselves. No carrier means team 0, the neutral colour.
        SyncTeam(Team, carrier?.TeamController.TeamId ?? 0);
        SyncIsCarried(IsCarried, carrier is not null);
    }

    public void SetKinematic(bool isKinematic)
    {
        if (NotServer())
            return;
        Rigidbody.Kinematic = isKinematic;
    }

    /// <summary>The clients see it jump there, not glide.</summary>
    public void PlaceAt(Vector3 position)
    {
        SceneObject.Position = position;
        SceneObject.Need<NetworkTransform>().Teleported();
    }

    public void Refresh()
    {
        // Only the server's loose ball collides. The pickup trigger is not touched here and stays
        // active while the ball is carried, so BallManager has to turn its reports down.
        Collider.Enabled = IsServer && !IsCarried;
        VisibleBall.Active = !IsCarried;
    }

    protected override void OnCreated()
    {
        // The trigger works on the server alone: off here for every peer, on again in
        // OnStartServer.
        PickupTrigger.SceneObject.Active = false;
        Refresh();
    }

    protected override void OnStartServer()
    {
        PickupTrigger.SceneObject.Active = true;
        Refresh();
    }

    void SyncIsCarried(bool oldValue, bool newValue)
    {
        IsCarried = newValue;
        Refresh();
    }

    void SyncTeam(int oldValue, int newValue)
    {
        Team = newValue;
        BallColor.ChangeTeamColor(newValue);
    }
}
