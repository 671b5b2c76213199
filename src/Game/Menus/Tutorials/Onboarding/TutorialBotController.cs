namespace Zarvel.Game.Menus;

/// <summary>Enters the onboarding yard's bot, who has no seat in the match, on the other side as soon as the player is there.</summary>
public sealed class TutorialBotController : NetworkComponent
{
    const int Team = 2;

    public Action? TutorialBotInitialized;

    public BotPlayerTeamController Fighter => field ??= SceneObject.Need<BotPlayerTeamController>();

    protected override void OnStartServer() => Register(this);

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnLocalPlayerInitialized(LocalPlayerTeamControllerInitializedEvent e)
    {
        SceneObject.Need<BotRuntimeIdentity>().SetUserIdentity(new User { Id = Guid.NewGuid().ToString(), UserName = "Bot" });
        Fighter.SetAsBot();
        Fighter.JoinTeam(Team);
        SceneObject.Need<AutoFireCollidersController>(In.Children).Enabled = true;
        SceneObject.Need<PlayerCollidersController>().LoadColliders(SceneObject);
        Post(new ServerBotSpawnedEvent(Fighter));
        TutorialBotInitialized?.Invoke();
    }
}
