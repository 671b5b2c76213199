using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Playtest;

/// <summary>
/// A host and his guest, each behind a cover of his own. They shoot over low covers, and past the right corners of high ones.
/// </summary>
sealed class CoverDuel : IDisposable
{
    const float FromCover = 0.35f;
    const float FromCorner = 0.6f;
    const float BetweenCorners = 0.6f;
    const float HalfCover = 1;

    /// <summary>So much that nobody falls.</summary>
    const float Life = 1e5f;

    const int FramesASecond = 45;
    const int FramesBetweenRefills = 10 * FramesASecond;

    readonly RemoteMatch _network = new();
    readonly FiringRange _host;
    readonly TestGame _guest;
    readonly Vector3 _guestPlace;
    readonly bool _high;

    public CoverDuel(float height, float distance, Trial trial)
    {
        _host = _network.Add(new FiringRange(trial.Seed, trial.Watch));
        _guest = _network.Join(RemoteMatch.PortOf(_host), trial.Watch);
        _network.EnterPlay(_guest);
        _guest.Do(FiringRange.LayFloor);

        _high = !MaldrekUtilities.IsCrouchingHeight(height);
        _guestPlace = FiringRange.Origin + new Vector3(_high ? 2 * FromCorner + BetweenCorners : 0, 0, distance);
        var aside = _high ? HalfCover - FromCorner : 0;
        var size = new Vector3(2 * HalfCover, height, 1);
        Obstacle near = new(FiringRange.Origin + new Vector3(-aside, 0, FromCover + 0.5f), size);
        Obstacle far = new(_guestPlace + new Vector3(aside, 0, -FromCover - 0.5f), size);
        foreach (var game in (ReadOnlySpan<TestGame>)[_host, _guest])
        {
            game.Do(() =>
            {
                near.Place();
                far.Place();
                var floor = WalkSurface.Rectangle(FiringRange.Origin, new Vector2(60, 60));
                Scenes.Active.Add(new NavGround(new NavMeshBuilder().Build([floor], [near.InTheWay, far.InTheWay])));
            });
        }
    }

    /// <param name="Damage">What he does to the other in a second.</param>
    /// <param name="PercentSeen">For how much of the time the other sees his head or chest.</param>
    public readonly record struct Outcome(float Damage, int PercentSeen)
    {
        public override string ToString() => $"{Damage,6:0.0} {PercentSeen,3} %";
    }

    public void Dispose() => _network.Dispose();

    public (Outcome Host, Outcome Guest) Fight(WeaponType gun, CoverFighter.Way hostsWay, CoverFighter.Way guestsWay, int seconds)
    {
        var (self, other) = (_host.Player, RemoteMatch.FighterOf(_guest)!);
        Place(_host, FiringRange.Origin, yaw: 0, gun);
        Place(_guest, _guestPlace, yaw: 180, gun);
        _network.Run(1);
        _host.Do(() =>
        {
            self.Vitals.ServerSetInvicibility(false);
            self.Vitals.ServerSetMaxHpAndArmor(Life, 0);
            RemoteMatch.TwinAt(_host, other).Vitals.ServerSetMaxHpAndArmor(Life, 0);
        });
        _network.Run(0.3f);

        CoverFighter host = new(_host, RemoteMatch.TwinAt<PlayerTeamController>(_host, other), hostsWay, _high);
        CoverFighter guest = new(_guest, RemoteMatch.TwinAt<PlayerTeamController>(_guest, self), guestsWay, _high);
        for (var frame = 0; frame < seconds * FramesASecond; frame++)
        {
            host.Act();
            guest.Act();
            _network.Step();
            if (frame % FramesBetweenRefills == 0)
            {
                _host.Do(Refill);
                _guest.Do(Refill);
            }
        }

        host.LetGo();
        guest.LetGo();
        _network.Run(1);
        return (OutcomeAgainst(guest), OutcomeAgainst(host));

        Outcome OutcomeAgainst(CoverFighter victim) =>
            new(MathF.Round(victim.LifeLost / seconds, 1), 100 * victim.FramesSeeing / (seconds * FramesASecond));
    }

    static void Refill() => Post(new LocalRefillAmmoRequestEvent());

    static void Place(TestGame game, Vector3 place, float yaw, WeaponType gun) => game.Do(() =>
    {
        LocalPlayerTeamController.LocalController!.Respawn(place, new Vector3(0, yaw, 0));
        Post(new SetEquippedWeaponsEvent([game.Get<WeaponsListSO>().GetIndexOfWeaponSo(gun)]));
        Refill();
    });
}
