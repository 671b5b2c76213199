/*
 * Carries HasBall from the server to the peers, and a drop request the other way. BallManager sets
 * the flag through Equip and Unequip, and its hook redraws the bag and raises OnChanged. A drop
 * input passes from Drop to the command, which posts a request on the server; the flag falls only
 * when BallManager acts on it.
 */
namespace Zarvel.Game.Match;

/// <summary>Whether a fighter has the ball: every peer shows it on his back, and his owner may drop it.</summary>
public sealed class PlayerBallController : NetworkBusComponent
{
    BallBag? _ballBag;

    public event Action? OnChanged;

    [Synced(nameof(SyncHasBall))] public bool HasBall { get; private set => Set(ref field, value); }

    public PlayerTeamController TeamController => field ??= SceneObject.Need<PlayerTeamController>();
    public PlayerVisibilityComponent VisibilityController => field ??= SceneObject.Need<PlayerVisibilityComponent>();

    [Subscribe]
    public void OnDropBallInput(DropBallInputEvent e) => Drop();

    public void Equip()
    {
        if (NotServer())
            return;
        HasBall = true;
    }

    public void Unequip()
    {
        if (NotServer())
            return;
        HasBall = false;
    }

    public void Drop()
    {
        if (HasAuthority && HasBall)
            Drop(NetId);
    }

    /// <summary>Called whenever the fighter has a new model, which brings its own bag.</summary>
    public void ResetModel()
    {
        // The bag may be inactive in the model, so inactive children are searched too. Without a
        // bag, Refresh still raises OnChanged.
        _ballBag = TeamController.ModelContainer?.Get<BallBag>(In.Children, inactive: true);
        RefreshBallBag();
    }

    public void RefreshBallBag() => Refresh(HasBall, TeamController.TeamId);

    public void Refresh(bool hasBall, int teamId)
    {
        _ballBag?.SetBallActive(hasBall);
        _ballBag?.SetTeam(teamId);
        OnChanged?.Invoke();
    }

    [Command]
    void Drop(uint requesterNetId)
    {
        if (Sent(requesterNetId))
            return;
        // Only a request that names this very fighter goes on.
        if (requesterNetId == NetId)
            Post(new ServerPlayerDropBallRequest(requesterNetId));
    }

    void SyncHasBall(bool oldValue, bool newValue) => RefreshBallBag();
}
