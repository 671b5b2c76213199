namespace Zarvel.Game.Combat;

/// <summary>A fighter's health, armour and life. Only the server changes them; the hooks tell the owner's display.</summary>
public sealed partial class PlayerVitals : NetworkComponent
{
    [Inject] GameModeBase _gameMode = null!;
    [Inject] GameplayBotsDifficultyManager _botsDifficultyManager = null!;
    [Inject] BotsDifficultySettingsSO _botsDifficultySettings = null!;
    [Inject] VitalsSettingsSO _vitalsSettings = null!;
    [Inject] HeroParametersListSO _heroParameters = null!;

    bool _hurtInThisLife;

    /// <summary>Raised on every peer when the fighter dies or comes back, and once at creation.</summary>
    public event Action? AliveStatusUpdatedEvent;

    [Synced(nameof(SyncPlayerStatus))] public bool IsAlive { get; private set => Set(ref field, value); } = true;

    /// <summary>The killing hit can leave this below zero until the respawn.</summary>
    [Synced(nameof(SyncHealth))] public float CurrentHealth { get; private set => Set(ref field, value); } = 100;

    [Synced(nameof(SyncMaxHealth))] public float MaxHealth { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncArmor))] public float CurrentArmor { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncMaxArmor))] public float MaxArmor { get; private set => Set(ref field, value); }
    [Synced] public bool Invincible { get; private set => Set(ref field, value); }

    /// <summary>None while nothing has hurt him in this life.</summary>
    public Wounds? InThisLife => _hurtInThisLife ? new(CurrentHealth, CurrentArmor) : null;

    /// <summary>The health that the bots' difficulty gives to, or takes from, a host's own fighter.</summary>
    public float DifficultyHealthChange { get; private set; }

    public VitalsSettingsSO VitalsSettings => _vitalsSettings;
    public PlayerTeamController TeamController => field ??= SceneObject.Need<PlayerTeamController>();
    public PlayerRuntimeIdentity RuntimeIdentity => field ??= SceneObject.Need<PlayerRuntimeIdentity>();

    protected override void OnCreated() => SyncPlayerStatus(IsAlive, IsAlive);

    protected override void OnStartAuthority()
    {
        if (IsServer)
            DifficultyHealthChange = _botsDifficultySettings.LocalPlayerDifficultyHpChange.Evaluate(_botsDifficultyManager.Difficulty);
        PostWhenPlayerIsReady(new LocalPlayerVitalsInitializedEvent(NetId, this));
    }

    /// <summary>Sets the maxima and fills both up, from the owner's side or the server's.</summary>
    public void SetMaxHpAndArmor(float hp, float armor)
    {
        if (IsServer)
            ServerSetMaxHpAndArmor(hp + DifficultyHealthChange, armor);
        else
            CmdSetMaxHpAndArmor(hp, armor);
    }

    /// <summary>Fills up only a fighter who is unhurt since his respawn; else a client could heal itself at will.</summary>
    [Command]
    public void CmdSetMaxHpAndArmor(float hp, float armor)
    {
        if (Sent(hp, armor))
            return;
        if (hp <= 0 || armor < 0 || !_heroParameters.Allows(hp, armor))
            return;

        if (_hurtInThisLife)
            SetVitals(Math.Min(CurrentHealth, hp), hp, Math.Min(CurrentArmor, WithBoughtArmor(armor)), armor);
        else
            ServerSetMaxHpAndArmor(hp, armor);
    }

    public void ServerSetMaxHpAndArmor(float hp, float armor)
    {
        if (NotServer())
            return;
        SetVitals(hp, hp, WithBoughtArmor(armor), armor);
    }

    public void ResetLife()
    {
        if (NotServer())
            return;
        _hurtInThisLife = false;
        SyncArmor(CurrentArmor, MaxArmor);
        SyncHealth(CurrentHealth, MaxHealth);
        SyncPlayerStatus(IsAlive, true);
    }

    /// <summary>Goes on with a life that has begun before, maybe as another hero, and without what he had bought for it.</summary>
    public void Suffer(Wounds wounds)
    {
        if (NotServer())
            return;
        _hurtInThisLife = true;
        _regenTimer = _vitalsSettings.SecondsToStartRegeneration;
        SyncArmor(CurrentArmor, Math.Min(wounds.Armor, MaxArmor));
        SyncHealth(CurrentHealth, Math.Min(wounds.Health, MaxHealth));
    }

    public void ServerSetInvicibility(bool invicibility)
    {
        if (NotServer())
            return;
        Invincible = invicibility;
    }

    // The next three are for developers: a server that players meet ignores them.
    [Command]
    public void SetInvincible(bool status)
    {
        if (Sent(status))
            return;
        if (Device.DevelopmentBuild)
            Invincible = status;
    }

    [Command]
    public void RequestSuicide()
    {
        if (Sent())
            return;
        if (Device.DevelopmentBuild)
            Suicide();
    }

    [Command]
    public void InstantRespwan()
    {
        if (Sent())
            return;
        if (Device.DevelopmentBuild)
            Post(new ServerRespawnReqeust(TeamController, Instant: true));
    }

    void SetVitals(float health, float maxHealth, float armor, float heroArmor)
    {
        SyncMaxHealth(MaxHealth, maxHealth);
        SyncHealth(CurrentHealth, health);
        _heroArmor = heroArmor;
        MaxArmor = WithBoughtArmor(heroArmor);
        SyncArmor(CurrentArmor, armor);
    }

    void SyncPlayerStatus(bool old, bool alive)
    {
        IsAlive = alive;
        if (IsServer && !alive)
        {
            LoseBoughtArmor();
            TeamController.ChangePlayerState(PlayerTeamController.PlayerState.Dead);
        }

        if (HasAuthority)
            Post(new LocalPlayerAliveStatusUpdatedEvent());
        AliveStatusUpdatedEvent?.Invoke();
    }

    void SyncHealth(float old, float health)
    {
        CurrentHealth = health;
        if (!HasAuthority)
            return;

        if (health < old)
            Post(new LocalPlayerHitEvent(health, MaxHealth));
        Post(new LocalPlayerHealthUpdatedEvent(health, MaxHealth, old));
    }

    void SyncMaxHealth(float old, float maxHealth)
    {
        MaxHealth = maxHealth;
        if (HasAuthority)
            Post(new LocalPlayerHealthUpdatedEvent(CurrentHealth, maxHealth, old));
    }

    void SyncMaxArmor(float old, float maxArmor) => SyncArmor(CurrentArmor, CurrentArmor);

    void SyncArmor(float old, float armor)
    {
        CurrentArmor = armor;
        if (HasAuthority)
            Post(new LocalPlayerArmorUpdatedEvent(armor, MaxArmor));
    }

    /// <summary>What is left of a fighter who was hurt.</summary>
    public readonly record struct Wounds(float Health, float Armor);
}
