namespace Zarvel.Game.Menus;

/// <summary>
/// The sparring partner at the end of the onboarding yard. He waits unseen and unhurt at this object's place; once called,
/// he stands up from his cover, fires and ducks again, as his timeline says, until he is beaten.
/// </summary>
public sealed class TutorialBotTarget : NetworkBusComponent, IFrameStep
{
    public const float BoutSeconds = 4.5f;

    const float SecondsInCover = 1.5f;
    const float LeanOutSeconds = 0.2f;

    public required Template _botTemplate;

    /// <summary>Of one bout; it calls <see cref="ShowBout"/>.</summary>
    public required Timeline _timelinePlayer;

    [Inject] BotsDifficultySettingsSO _difficulty = null!;
    TutorialBotController _tutorialBotController = null!;
    bool _isCalled;
    bool _hasFired;

    PlayerTeamController Bot => _tutorialBotController.Fighter;

    SceneObject TppCharacter => Bot.CharacterParent!;

    // A fighter brings services of his own, which only a copy made at run time can have.
    protected override void OnStartServer()
    {
        var bot = NetworkManager.Create(_botTemplate, SceneObject.Pose);
        _tutorialBotController = bot.Need<TutorialBotController>();
        _tutorialBotController.TutorialBotInitialized += Withdraw;
        NetworkManager.Spawn(bot);
    }

    /// <summary>He leaves the field to the player, who will call him again.</summary>
    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => Withdraw();

    public void ActivateAndPlay()
    {
        TppCharacter.Active = _isCalled = true;
        Bot.SceneObject.Need<BotParameters>().SkillPreset = _difficulty.SkillPresets[0];
        Bot.RespawnAndHeal(SceneObject.Position, SceneObject.Angles);
        Bot.Vitals.ServerSetInvicibility(false);
        _timelinePlayer.Play();
    }

    public void FrameStep()
    {
        if (_isCalled && Bot.Vitals.IsAlive)
            _timelinePlayer.Play();
    }

    public void ShowBout(float seconds)
    {
        var gun = Bot.SceneObject.Need<BotPlayerShootingController>();
        var due = seconds >= SecondsInCover;
        if (due && !_hasFired && Bot.Vitals.IsAlive && LocalPlayerTeamController.LocalController is { } player)
            gun.Engage(player.SceneObject);
        _hasFired = due;

        var lean = Bot.SceneObject.Need<BotPlayerLeanOutController>();
        lean.SetDragLeanOut(gun.Aiming ? lean.DragLeanOut + Time.Delta / LeanOutSeconds : 0);
    }

    void Withdraw()
    {
        _timelinePlayer.SceneObject.Active = TppCharacter.Active = _isCalled = false;
        Bot.Vitals.ServerSetInvicibility(true);
    }
}
