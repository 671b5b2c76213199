/*
 * Counts the weapon-ready events that come while the player holds a weapon in full auto-fire mode
 * and sees no enemy, and creates the sensitivity activity at the third. It listens only if the
 * launch settings describe a fake game. The player comes from an event of its own, and until that
 * arrives weapon events are ignored.
 */
namespace Zarvel.Game.Menus;

/// <summary>In the first match, tells of the mouse speed once, in a quiet moment.</summary>
public sealed class SensitivityTutorialManager : Component
{
    const int QuietAimsNeeded = 3;

    [Inject] ActivityManager _activityManager = null!;
    [Inject] GameLaunchSettings? _gameLaunchSettings = null;
    LocalPlayerTeamController? _player;
    int _weaponReadyWithoutEnemiesCount;
    bool _tutorialStarted;

    protected override void OnCreated()
    {
        if (_gameLaunchSettings is { MatchMetadata.FakeGame: true })
            Register(this);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnLocalPlayerInitialized(LocalPlayerTeamControllerInitializedEvent e) => _player = e.LocalPlayerTeamController;

    [Subscribe]
    public void OnWeaponReady(WeaponReadyEvent e)
    {
        if (_tutorialStarted || _player?.WeaponController.CurrentWeapon is not { UsingFullAutoFireMode: true })
            return;

        var quiet = _player.SceneObject.Need<PlayerVisibilityComponent>().VisibleEnemyPlayers == 0;
        // Only a quiet event raises the count, and a busy one leaves it as it is: quiet, busy,
        // quiet, quiet still reaches 3.
        if (!quiet || ++_weaponReadyWithoutEnemiesCount < QuietAimsNeeded)
            return;

        _tutorialStarted = true;
        _activityManager.Create(SensitivityTutorialActivity.Path);
    }
}
