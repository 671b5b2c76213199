namespace Zarvel.Game.Match;

/// <summary>A person's fighter. On his own client it is the local player, and sends his name and avatar.</summary>
public sealed class LocalPlayerTeamController : PlayerTeamController
{
    [Inject(ForOwner = true)] readonly UserRepresentation _userRepresentation = null!;
    [Inject] readonly PlayerCameraModeController? _cameraModeController = null;

    /// <summary>This client's own fighter, if it has one.</summary>
    public static LocalPlayerTeamController? LocalController
    {
        get => App.Current.One<Local>().Controller;
        private set => App.Current.One<Local>().Controller = value;
    }

    public static int LocalPlayerSceneObjectId => LocalController?.SceneObject.Id ?? 0;

    [Subscribe]
    public void OnHeroSelectionClosed(HeroSelectionClosedEvent e)
    {
        if (State == PlayerState.FirstRespawn)
            ChangePlayerState(PlayerState.Alive);
    }

    public override void EnablePlayerModel()
    {
        if (HasAuthority && _cameraModeController is { UsingFppCamera: true })
            ModelContainer?.EnableFppModel();
        else
            base.EnablePlayerModel();
    }

    protected override void OnStartAuthority()
    {
        LocalController = this;
        CommandSyncAvatar(_userRepresentation.User.AvatarId);
        ChangePlayerState(PlayerState.FirstRespawn);
        Register(this);
        SetName(_userRepresentation.User.UserName ?? "");
        Post(new LocalPlayerTeamControllerInitializedEvent(this));
    }

    protected override void SetRotation(Vector3 rotation) =>
        SceneObject.Need<LocalPlayerCameraController>(In.Children).SetRotation(rotation);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();

        // Other people's fighters carry this component too.
        if (LocalController == this)
            LocalController = null;
    }

    sealed class Local
    {
        public LocalPlayerTeamController? Controller { get; set; }
    }
}
