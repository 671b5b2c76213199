using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>Reports what the local player does in a match to his missions.</summary>
public sealed class GameplayMissionsReporter : BusComponent
{
    [Inject] IMissionManager _missionManager = null!;
    [Inject] PlayerStanceInformer _stanceInformer = null!;
    [Inject] TeamManager _teamManager = null!;
    LocalPlayerTeamController? _player;

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitialized(LocalPlayerTeamControllerInitializedEvent e) =>
        _player = e.LocalPlayerTeamController;

    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e)
    {
        if (!_player.Exists() || e.KillerNetId != _player.SceneObject.Need<PlayerRuntimeIdentity>().MappedNetId)
            return;
        if (e.VictimNetId == e.KillerNetId || _teamManager.IsSameTeam(e.KillerNetId, e.VictimNetId))
            return;

        Report(MissionTrigger.Kill);
        if (_stanceInformer.LookingAtObstacle())
            Report(MissionTrigger.KillFromBehindCover);

        if (e.DamageSource == DamageSource.Grenade)
            Report(MissionTrigger.GrenadeKill);
        else if (e.DamageSource == DamageSource.Weapon && _player.WeaponController.CurrentWeapon is { } weapon)
            ReportWeaponKill(weapon, e.KilledByHeadshot);
    }

    /// <summary>A host also hears the slides of its bots.</summary>
    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e)
    {
        if (_player.Exists() && e.SceneObjectId == _player.SceneObject.Id
            && _player.SceneObject.Need<LocalPlayerMovementController>().FreeRunning)
        {
            Report(MissionTrigger.SlideFromMovement);
        }
    }

    [Subscribe]
    public void OnLocalPlayerArmorRegenerated(LocalPlayerArmorRegeneratedEvent _)
    {
        if (_player.Exists())
            Report(MissionTrigger.ArmorRegeneration);
    }

    /// <summary>Whoever only stood about has won nothing.</summary>
    [Subscribe]
    public void OnGameEnded(GameEndedEvent e)
    {
        if (_player.Exists() && _player.TeamId == e.WinnerTeamId && _player.Get<PlayerStats>() is { TookPart: true })
            Report(MissionTrigger.WinMatch);
    }

    void ReportWeaponKill(Weapon weapon, bool headshot)
    {
        var kind = weapon.Settings.Weapon;
        Report(MissionTrigger.Kill, kind);
        if (headshot)
        {
            Report(MissionTrigger.Headshot);
            Report(MissionTrigger.Headshot, kind);
        }

        if (weapon.UsingSecondaryFireMode)
        {
            Report(MissionTrigger.SecondaryFireModeKill);
            Report(MissionTrigger.SecondaryFireModeKill, kind);
        }
    }

    void Report(MissionTrigger trigger, WeaponType weapon = WeaponType.All) => _missionManager.IncrementProgress(trigger, 1, weapon);
}
