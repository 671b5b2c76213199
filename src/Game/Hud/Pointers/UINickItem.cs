namespace Zarvel.Game.Hud;

/// <summary>The tag over another player: always over a living team-mate, over an enemy only while he is seen.</summary>
public sealed class UINickItem : BusComponent
{
    public required NickSettings _settings;

    /// <summary>The tag's body, which is shown, hidden and scaled.</summary>
    public required Widget _parent;

    public required Picture _avatar;
    public required Label _nickText;
    public required Widget _mvpIcon;

    /// <summary>For the local player's side, whichever team that is.</summary>
    public required Colour _team1Color;

    public required Colour _team2Color;

    /// <summary>Blue and red are equally light, so a shape tells the sides apart as well.</summary>
    public required Widget _ownMark, _enemyMark;

    public required Panel _life;
    [Inject] AvatarListSO _avatarList = null!;
    PlayerVisibilityComponent? _visibility;
    PlayerRuntimeIdentity? _runtimeIdentity;
    Ownership _team;
    Camera _mainCamera = null!;
    float _lift;

    public PlayerTeamController? Player { get; private set; }

    public Colour NickColor => _nickText.Colour;

    public bool IsShown => _parent.Active;

    /// <summary>The pixel above its player, over which the tag stands unless it makes way.</summary>
    public Vector2 RestingPlace { get; private set; }

    Widget Widget => field ??= SceneObject.Need<Widget>();

    SignRoom Room => field ??= SignRoom.Current;

    bool IsPlaceable =>
        LocalSide.Player is null || IsLocalPlayerInTeam(Player!.Team) || _visibility is { LocalVisibility: true } or { Visible: true };

    public static string? Truncate(string? text, int maxLength) =>
        maxLength != 0 && text?.Length > maxLength ? text[..maxLength] + "..." : text;

    public static bool IsLocalPlayerInTeam(Ownership ownership) => LocalSide.Player?.Team == ownership;

    [Subscribe]
    public void OnPlayerUserDataUpdated(PlayerUserDataUpdated e)
    {
        if (e.RunTimeIdentity == _runtimeIdentity)
            UpdataData();
    }

    public void SetPlayer(PlayerTeamController player)
    {
        Player = player;
        _visibility = player.Get<PlayerVisibilityComponent>();
        _runtimeIdentity = player.Get<PlayerRuntimeIdentity>();
        (_avatar.Active, _nickText.Active) = (_settings.ShowAvatar, _settings.ShowNick);
        SetMVP(false);
        SetVisibility(false);
        UpdataData();
    }

    public void UpdataData()
    {
        UpdateAvatar();
        UpdatePlayerTeam();
        UpdatePlayerName();
    }

    public void SetMVP(bool status) => _mvpIcon.Active = status && _settings.ShowMVP;

    public void SetVisibility(bool visibility) => _parent.Active = visibility;

    public void UpdateAvatar() => _avatar.Sprite = _runtimeIdentity?.UserIdentity is { } user ? _avatarList.GetSprite(user.AvatarId) : null;

    public void UpdatePlayerName()
    {
        if (_runtimeIdentity?.UserIdentity is { } user)
            SetPlayerName(user.UserName);
    }

    public void SetPlayerName(string? playerName) => _nickText.Set($"{Truncate(playerName, _settings.MaxPlayerNameLength)}");

    public void UpdatePlayerTeam()
    {
        _team = Player?.Team ?? Ownership.Neutral;
        UpdateNickColor();
    }

    public void UpdateNickColor()
    {
        _life.Colour = _nickText.Colour = LocalSide.Pick(_team, _team1Color, _team2Color, Colour.White);
        (_ownMark.Active, _enemyMark.Active) = (LocalSide.IsOwn(_team), !LocalSide.IsOwn(_team));
    }

    /// <summary>Puts the tag so far above its player's feet, and tells whether that is before the camera.</summary>
    public bool UpdateNickLocation(float offset)
    {
        var point = Player!.SceneObject.Position + Vector3.Up * offset;
        RestingPlace = _mainCamera.ToScreen(point).XY;
        return Widget.StandOver(point, _mainCamera, new(0, _lift));
    }

    /// <summary>By the player's distance, whatever his height.</summary>
    public void SetNickScale() =>
        _parent.Scale = new Vector2(_settings.Scale.At(MaldrekUtilities.ZeroYDistance(Player!.SceneObject.Position, _mainCamera.Lens)));

    public void MakeWay()
    {
        _lift = Room.Glide(_lift, Widget.CoveredAt(RestingPlace));
        Widget.PlaceAt(RestingPlace + new Vector2(0, _lift));
    }

    public void OnUpdate(Camera camera)
    {
        if (!Player.Exists() || _visibility is null)
        {
            SetVisibility(false);
            return;
        }

        _mainCamera = camera;
        var isNear = Vector3.Distance(camera.Lens, Player.SceneObject.Position) <= _settings.MaxDistance;
        SetVisibility(isNear && Player.Vitals.IsAlive && IsPlaceable && UpdateNickLocation(_settings.Offset));
        if (!IsShown)
            return;

        SetNickScale();
        _life.Fill = Shares.Of(Player.Vitals.CurrentHealth + Player.Vitals.CurrentArmor, Player.Vitals.MaxHealth + Player.Vitals.MaxArmor);
    }
}
