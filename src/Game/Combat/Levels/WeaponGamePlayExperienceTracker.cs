namespace Zarvel.Game.Combat;

/// <summary>Counts by weapon the enemies that the local player fells, and turns the new ones into experience at each round's end.</summary>
public sealed class WeaponGamePlayExperienceTracker : BusComponent
{
    readonly Dictionary<WeaponIdentifier, int> _weaponKill = [];
    readonly Dictionary<WeaponIdentifier, int> _weaponKillReported = [];
    [Inject] WeaponUpgradeSystem _weaponUpgradeSystem = null!;
    [Inject] WeaponLevelDataService _weaponLevels = null!;
    [Inject] TeamManager _teamManager = null!;
    bool _matchIsOver;

    static PlayerRuntimeIdentity? RuntimeIdentity => LocalPlayerTeamController.LocalController?.Identity;

    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e)
    {
        if (RuntimeIdentity is not { MappedNetId: var self } || e.VictimNetId == self || e.KillerNetId != self)
            return;
        if (e.DamageWeaponId.WeaponType == WeaponUpgradeWeaponType.None || _teamManager.IsSameTeam(self, e.VictimNetId))
            return;

        var kills = _weaponKill[e.DamageWeaponId] = _weaponKill.GetValueOrDefault(e.DamageWeaponId) + 1;
        Log.Info($"<color=red> WeaponGamePlayExperienceTracker </color> -> Kills {kills} ");

        // The knockout that ends the match is heard of only after that end.
        if (_matchIsOver)
            ReportKills();
    }

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => ReportKills();

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => _matchIsOver = true;

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => _matchIsOver = false;

    public void ReportKills()
    {
        foreach (var (id, count) in _weaponKill)
        {
            var fresh = count - _weaponKillReported.GetValueOrDefault(id);
            _weaponKillReported[id] = count;

            // A hero brings grenades and mines that the player need not own. Those have no level to gain, and that is no error.
            if (fresh != 0 && _weaponLevels.DoesLevelExists(id))
                _weaponUpgradeSystem.TryToAddKillsExperience(id, fresh);
        }
    }
}
