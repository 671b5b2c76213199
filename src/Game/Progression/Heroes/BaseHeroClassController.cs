namespace Zarvel.Game.Progression;

/// <summary>
/// Makes a fighter one hero: model, perk, life, speeds and kit. The peer that steers him decides; all others show the same model.
/// </summary>
public abstract class BaseHeroClassController : NetworkComponent
{
    const char SkinMark = '/';

    [Inject] HeroParametersListSO _heroParametersList = null!;
    [Inject] HeroModelProvider _modelProvider = null!;
    [Inject] HeroList _heroList = null!;
    [Inject] HeroSkinsSO _skins = null!;
    [Inject] GamePlayHeroController _heroController = null!;
    PlayerVitals _vitals = null!;
    string? _shownLook;

    public string SelectedHeroId { get; private set; } = "";
    public int SelectedHeroLevel { get; private set; }
    public string? SelectedHeroSkin { get; private set; }

    /// <summary>The hero as every peer knows him; none before the fighter has started.</summary>
    public string? ShownHeroId => _shownLook?.Split(SkinMark)[0];

    protected GamePlayHeroController HeroController => _heroController;

    /// <summary>What the hero brings, also the one who is only tried on; he may go back to it without having bought it.</summary>
    public Perk HeroPerks => HeroParameters?.Perks ?? default;

    /// <summary>None until a hero is set, and on the peers that only show him.</summary>
    protected HeroParametersSO? HeroParameters { get; set; }

    protected abstract bool DecidesHere { get; }

    /// <summary>Whom the fighter starts as.</summary>
    protected abstract Hero FirstHero { get; }

    /// <summary>"hero" or "hero/skin". Every peer needs it, the server above all: the model brings the hit boxes.</summary>
    [Synced(nameof(SyncLook))] string Look { get; set => Set(ref field, value ?? ""); } = "";

    public void Set(string heroId, int level, string? skinId)
    {
        (SelectedHeroId, SelectedHeroLevel, SelectedHeroSkin) = (heroId, level, skinId);
        HeroParameters = ParametersOf(heroId);
        ApplyCharacterClass(HeroParameters);
    }

    protected override void OnStarted()
    {
        _vitals = SceneObject.Need<PlayerVitals>();
        _vitals.AliveStatusUpdatedEvent += OnAliveStatusUpdated;
        if (DecidesHere)
            PlayAs(FirstHero);
        else
            Show(Look == "" ? FirstHero.Id : Look);
    }

    protected override void OnDestroyed() => _vitals?.AliveStatusUpdatedEvent -= OnAliveStatusUpdated;

    protected virtual void ApplyCharacterClass(HeroParametersSO hero)
    {
        var look = SelectedHeroSkin is null ? SelectedHeroId : SelectedHeroId + SkinMark + SelectedHeroSkin;
        Show(look);
        if (IsServer)
            Look = look;
        else
            CmdSetLook(SelectedHeroId, SelectedHeroSkin ?? "");

        var row = hero.GetHeroParametersForLevel(SelectedHeroLevel);
        SceneObject.Need<PerkManager>().EquipOfHero(hero.Perks);
        SceneObject.Need<PlayerVitals>().SetMaxHpAndArmor(row.Hp, row.Armor);
        SceneObject.Need<PlayerMovementController>().SetMoveSpeedSettings(hero.MoveSpeedParameters);
        ResetState(hero);
    }

    /// <summary>Sets the hero at the level and in the look that this fighter has him in.</summary>
    protected virtual void PlayAs(Hero hero) => Set(hero.Id, 1, null);

    protected HeroParametersSO ParametersOf(string heroId) => _heroParametersList.GetParametersForHero(heroId);

    /// <summary>Hands out the hero's weapons and grenades, as after every respawn.</summary>
    protected abstract void ResetState(HeroParametersSO hero);

    [Command]
    void CmdSetLook(string heroId, string skinId)
    {
        if (Sent(heroId, skinId))
            return;
        if (_heroList.GetById(heroId) is not null)
            Look = _skins.Has(heroId, skinId) ? heroId + SkinMark + skinId : heroId;

        // A server without a client of its own runs no hooks.
        SyncLook(Look, Look);
    }

    /// <summary>Before the start it is not yet known whose fighter this is, which decides the hit boxes' layer.</summary>
    void SyncLook(string? old, string? look)
    {
        if (_shownLook is not null && !DecidesHere && look is not (null or "") && look != _shownLook)
            Show(look);
    }

    void Show(string look)
    {
        _shownLook = look;
        var names = look.Split(SkinMark);
        if (_modelProvider.Load(names[0], names.ElementAtOrDefault(1)) is not { } model)
            return;

        SceneObject.Need<PlayerTeamController>().SetCharacter(model);
        Get<PlayerBallController>()?.ResetModel();
        Get<PlayerOutline>()?.Initialize();
    }

    void OnAliveStatusUpdated()
    {
        if (_vitals.IsAlive && HeroParameters is not null)
            ResetState(HeroParameters);
    }
}
