/*
 * InitData ties the portrait to a player; whoever creates it calls that, or, for the main avatar,
 * the event that puts the local player in a team. From then on FrameStep reads his vitals each
 * frame to fill the bars, and calls SetStatus only when he dies or comes back, which switches the
 * grey, the circles and the respawn timer. The seconds of the countdown come by event instead.
 * Once the player no longer exists, the portrait destroys its own object.
 */
namespace Zarvel.Game.Hud;

/// <summary>One player's portrait with his bars; grey and counting down while he is dead. It goes when he does.</summary>
public sealed class UIAvatar : BusComponent, IFrameStep
{
    public required Widget _content;
    public required Picture _avatar;
    public Panel? _armor;
    public Panel? _life;

    /// <summary>Worn by living team-mates only.</summary>
    public Widget? _cricles;

    public Button? _button;
    public Widget? _spectatingIndicator;
    public Label? _respawnTimer;
    public Panel? _respawnCircle;
    /// <summary>
    /// The scale of the content while the player is dead; at its default of one the size does not
    /// change.
    /// </summary>
    public Vector2 _respawnSize = Vector2.One;
    public bool _showRespawnTimer;

    /// <summary>The portrait beside the local player's own bars, which finds him by itself.</summary>
    public bool _isMainAvatar;

    [Inject] AvatarListSO _avatarList = null!;
    PlayerTeamController? _controller;
    PlayerRuntimeIdentity? _identity;
    /// <summary>
    /// The status last shown, against which FrameStep compares so that SetStatus runs only on a
    /// change.
    /// </summary>
    bool _alive = true;
    /// <summary>
    /// Worked out in InitData alone, so a change of sides shows only after another call of it.
    /// </summary>
    bool _enemy;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        if (_isMainAvatar)
            InitData(e.LocalController);
    }

    [Subscribe]
    public void OnStartRound(RoundStartedEvent e) => SetSpectating(false);

    [Subscribe]
    public void OnPlayerModeChanged(PlayerModeChangedEvent e)
    {
        if (e.PlayerSpawnType == PlayerSpawnType.Player)
            SetSpectating(false);
    }

    /// <summary>
    /// Each portrait hears this event, so the one that matches turns its indicator on and the
    /// others turn theirs off.
    /// </summary>
    [Subscribe]
    public void OnSpectatingPlayerEvent(SpectatingPlayerEvent e) => SetSpectating(e.PlayerTeamController == _controller);

    /// <summary>A spectator who flies free follows nobody.</summary>
    [Subscribe]
    public void OnSetSpectatorCameraType(SetSpectatorCameraTypeEvent e)
    {
        if (e.CameraType == SpectatorCameraType.Fpp)
            SetSpectating(false);
    }

    [Subscribe]
    public void OnPlayerUserDataUpdated(PlayerUserDataUpdated e)
    {
        if (e.RunTimeIdentity == _identity)
            RefreshPortrait();
    }

    [Subscribe]
    public void OnUpdateRespawnTimer(RespawnTimerUpdatedEvent e)
    {
        if (e.PlayerTeamController == _controller && _showRespawnTimer)
            UpdateRespawnTimer(e.FillTime, e.Time);
    }

    public void FrameStep()
    {
        if (_controller is null)
            return;

        // The reference outlives the player, so his existence is checked before his vitals are
        // read.
        if (!_controller.Exists())
        {
            SceneObject.Destroy();
            return;
        }

        var vitals = _controller.Vitals;
        UpdateBars(Shares.Of(vitals.CurrentArmor, vitals.MaxArmor), Shares.Of(vitals.CurrentHealth, vitals.MaxHealth));
        if (vitals.IsAlive != _alive)
            SetStatus(vitals.IsAlive);
    }

    public void InitData(PlayerTeamController player)
    {
        _controller = player;
        _identity = player.Get<PlayerRuntimeIdentity>();
        _enemy = !LocalSide.IsOwn(player.Team);
        RefreshPortrait();
        // Starts out as alive whatever the vitals say; if he is dead, the next FrameStep sees the
        // difference and greys him.
        SetStatus(alive: true);
    }

    public void SetAsMainPlayer() => SceneObject.SiblingIndex = 0;

    /// <summary>A dead player watches the team-mate whose portrait he clicks.</summary>
    public void SelectPlayer()
    {
        if (LocalSide.Player is { Vitals.IsAlive: false } local && _controller.Exists() && _controller.Team == local.Team)
            Post(new SpectatePlayerEvent(_controller));
    }

    public void SetStatus(bool alive)
    {
        _alive = alive;
        _cricles?.Active = alive && !_enemy;
        // Without the timer the portrait also keeps its size, since the rescaling happens in
        // there.
        if (_showRespawnTimer)
            ShowRespawnTimer(alive);
        SetGrayScale(alive);
    }

    public void SetGrayScale(bool isAlive) => _avatar.Grey = isAlive ? 0 : 1;

    public void UpdateBars(float armor, float life)
    {
        _armor?.Fill = armor;
        _life?.Fill = life;
    }

    public void SetSpectating(bool specating) => _spectatingIndicator?.Active = specating;

    /// <param name="status">Whether the player is alive.</param>
    public void ShowRespawnTimer(bool status)
    {
        // In overtime nobody comes back, and no seconds arrive to replace those of an earlier death.
        _respawnTimer?.Text = "";
        _respawnTimer?.Active = !status;
        _respawnCircle?.Active = !status;
        _content.Scale = status ? Vector2.One : _respawnSize;
    }

    public void UpdateRespawnTimer(float fill, float time)
    {
        _respawnCircle?.Fill = fill;
        // The cast drops the fraction, so 3.8 seconds are shown as 3.
        _respawnTimer?.Set((int)time);
    }

    protected override void OnCreated()
    {
        _button?.Clicked += SelectPlayer;
        SetSpectating(false);
        base.OnCreated();
    }

    /// <summary>
    /// The avatar id from the user's identity comes first, and the controller's index stands in
    /// while there is none. OnPlayerUserDataUpdated runs this again when that data changes.
    /// </summary>
    void RefreshPortrait() => _avatar.Sprite = _avatarList.GetSprite(_identity?.UserIdentity?.AvatarId ?? _controller!.AvatarIndex);
}
