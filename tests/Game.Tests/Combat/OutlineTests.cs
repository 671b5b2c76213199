/*
 * Checks the colour in which a fighter is outlined and whether the outline shows in plain sight,
 * behind walls or both, along with the wave that a scan sends out. Most tests set up a SightsTour
 * seen from a chosen team, change a fighter's state and compare the short text that LookOf makes
 * of his outline. One does the same from the side of a guest who joins a running match. The wave
 * test posts explosion events itself and follows the wave's age and colour.
 */
namespace Zarvel.Game.Tests;

public sealed class OutlineTests
{
    static PlayerVisibilityComponentSO Colours => Values.Get<PlayerVisibilityComponentSO>();

    /// <summary>
    /// Run from both teams, since blue and red must follow friend and enemy as the viewer sees
    /// them, not the team number.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Friends_show_through_walls_and_enemies_only_while_they_are_scanned(int team)
    {
        using var tour = new SightsTour(team);
        string Looks() => string.Join(", ", new[] { tour.Player, tour.Mate, tour.HiddenEnemy }.Select(LookOf));
        Assert.Equal("blue hidden, blue seen hidden, red seen", Looks());

        foreach (var fighter in tour.Mode.TeamPlayers)
            Post(new ServerSetVisibilityTimeEvent(fighter.SceneObject.Need<PlayerVisibilityComponent>(), 2, Scan: true));
        // The scan is given 2 seconds. At 1.9 it still shows the enemy through walls, and 0.3
        // later it has run out.
        tour.Run(1.9f);
        Assert.Equal("blue seen hidden, blue seen hidden, red seen hidden", Looks());

        tour.Mate.Kill();
        tour.Run(0.3f);
        Assert.Equal("blue hidden, none, red seen", Looks());
    }

    [Fact]
    public void An_enemy_of_team_one_wears_its_blue_once_enemies_are_not_always_red()
    {
        using var tour = new SightsTour(team: 2);
        var outline = tour.HiddenEnemy.SceneObject.Need<PlayerOutline>();
        // With the switch off the colour follows the team itself, so an enemy of team 1 turns blue
        // for a viewer of team 2.
        outline.SetSetEnemyAlwaysRedColor(false);
        Assert.Equal("blue seen", LookOf(tour.HiddenEnemy));
    }

    [Fact]
    public void A_newcomer_is_nobodys_enemy_before_he_has_a_team()
    {
        using var tour = new SightsTour(team: 1);
        tour.SeenEnemy.SetTeam(0);
        Assert.Equal("none", LookOf(tour.SeenEnemy));
    }

    [Fact]
    public void A_guest_who_joins_late_sees_everybody_from_his_own_side()
    {
        using var network = new RemoteMatch();
        var host = network.Host();
        // Waits for all seven fighters, so that the guest has to learn their teams on joining.
        host.RunUntil(() => host.Mode.TeamPlayers.Count == 7);
        var guest = network.Join(RemoteMatch.PortOf(host));
        var own = network.EnterPlay(guest);
        var others = guest.Do(() => Scenes.FindAll<PlayerTeamController>()).Where(other => other != own && other.Vitals.IsAlive).ToList();
        Assert.NotEmpty(others);
        Assert.All(others, other => Assert.Equal(other.IsEnemy(own) ? "red seen" : "blue seen hidden", LookOf(other)));
    }

    [Fact]
    public void Only_a_scan_sends_a_wave_and_a_second_one_starts_it_anew_in_its_own_colour()
    {
        using var tour = new SightsTour(team: 2);
        var (wave, look) = (Scenes.Find<WorldScanSettings>()!, Scenes.Find<Scanner>()!._look);
        Explode(GrenadeType.Smoke, tour.Mate);
        Assert.False(wave.IsActive);

        var radius = Explode(GrenadeType.Scan, tour.Mate);
        tour.Run(0.25f);
        Assert.Equal((true, look.TeamScanColor), (wave.IsActive, wave.OverlayColor));
        // A quarter of a second covers 0.5 to 0.6 of the radius, so a whole wave takes less than
        // half a second.
        Assert.InRange(wave.ScanDist / radius, 0.5f, 0.6f);

        Explode(GrenadeType.Scan, tour.SeenEnemy);
        // The first wave would be 0.65 seconds old here and over, so an active one proves the
        // restart. At 0.6 seconds the second has ended too.
        tour.Run(0.4f);
        Assert.Equal((true, look.EnemyScanColor), (wave.IsActive, wave.OverlayColor));
        tour.Run(0.2f);
        Assert.False(wave.IsActive);

        float Explode(GrenadeType kind, PlayerTeamController thrower)
        {
            var grenade = tour.Get<GrenadeListSO>().GetGrenadeSettings(kind)!;
            // No grenade flies: the event alone starts the wave, and the thrower's id decides
            // whose colour it takes.
            Post(new LocalGranadeExplosionEvent(thrower.Identity.MappedNetId, grenade, Vector3.Zero));
            return grenade.ExplosionRadius;
        }
    }

    /// <summary>Of the gun, which he gets later than his model and which must share its outline.</summary>
    static string LookOf(PlayerTeamController fighter)
    {
        var outline = fighter.Get<WeaponModel>(In.Children)!.Get<Renderer>(In.Children)!.Outline!;
        // The colour is read from the hidden part even if only the seen part is enabled, so both
        // must carry the same team's fill.
        var colour = outline.Hidden.Fill == Colours.Team1Fill ? "blue" : outline.Hidden.Fill == Colours.Team2Fill ? "red" : "plain";
        return outline.IsLive ? colour + (outline.Seen.Enabled ? " seen" : "") + (outline.Hidden.Enabled ? " hidden" : "") : "none";
    }
}
