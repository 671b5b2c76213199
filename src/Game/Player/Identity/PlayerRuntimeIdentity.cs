namespace Zarvel.Game.Player;

/// <summary>Who plays this fighter, as the server decided it and every peer sees it.</summary>
public class PlayerRuntimeIdentity : NetworkComponent
{
    /// <summary>The id under which the match knows this player for its whole length, also after a return.</summary>
    [Synced(nameof(SyncSessionId))] public uint MappedNetId { get; private set => Set(ref field, value); }

    [Synced(nameof(SyncUserData))] public User? UserIdentity { get; private set => Set(ref field, value); }

    public PlayerTeamController TeamController => field ??= SceneObject.Need<PlayerTeamController>();

    /// <summary>Takes the user that the owning connection authenticated with.</summary>
    public void RefreshUserIdentity()
    {
        if (NotServer())
            return;
        if (Connection is null)
        {
            Log.Warning("Cannot Update User Identity becaue connection to client doesn't exist", this);
            return;
        }

        Assign(Connection.AuthenticationData as User ?? UserRepresentation.Instance.User);
    }

    public void UpdateUserSessionNetId(uint sessionId) => SyncSessionId(sessionId, sessionId);

    public void SyncSessionId(uint oldValue, uint newValue)
    {
        MappedNetId = newValue;
        Post(new PlayerMappedIdUpdatedEvent(this));
    }

    public virtual void SyncUserData(User? oldValue, User? newValue)
    {
        UserIdentity = newValue;
        Post(new PlayerUserDataUpdated(this));
    }

    protected void Assign(User user)
    {
        SyncSessionId(0, NetId);
        SyncUserData(UserIdentity, user);
    }
}
