namespace Zarvel.Game.Bots;

/// <summary>Plans for one team: it knows the members, people included, and sees to it that no bot is without an objective.</summary>
public abstract class TeamBrain(Context diContainer, Ownership team) : IDisposable
{
    public Ownership Team => team;

    /// <summary>In the order of their joining.</summary>
    public List<BrainUser> BrainUsers { get; } = [];

    protected Context DiContainer => diContainer;

    [Subscribe]
    public void OnPlayerJoinedTeam(PlayerJoinedTeamEvent e)
    {
        if (e.PlayerTeamController.Team != team)
            return;
        BrainUsers.Add(diContainer.Make<BrainUser>(e.PlayerTeamController));
        OnUserJoinedTeam(BrainUsers[^1]);
    }

    [Subscribe]
    public void OnPlayerLeftTeam(PlayerLeftTeamEvent e) => BrainUsers.RemoveAll(user => user.NetId == e.PlayerNetId);

    public virtual void Initialize() => Register(this);

    public virtual void Dispose() => UnRegisterIfRegistered(this);

    public void Update()
    {
        foreach (var user in BrainUsers)
        {
            if (!user.IsBot)
                continue;
            user.Update();
            if (!user.HasObjective)
                OnUserFinishedObjective(user);
        }
    }

    protected abstract void OnUserJoinedTeam(BrainUser user);

    protected abstract void OnUserFinishedObjective(BrainUser user);
}
