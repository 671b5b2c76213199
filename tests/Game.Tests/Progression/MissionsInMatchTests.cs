using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class MissionsInMatchTests
{
    /// <summary>Puts a mission into the first slot, and empties the others.</summary>
    static ActiveMission Assign(TestGame game, MissionTrigger trigger, WeaponType weapon = WeaponType.All)
    {
        var mission = Values.Get<MissionListSO>().Missions[0] with { Trigger = trigger, RequiredWeapon = weapon, MaxProgress = 4 };
        var slots = (List<ActiveMission?>)game.Get<IMissionManager>().GetActiveMissions()!;
        (slots[0], slots[1], slots[2]) = (new() { Mission = mission }, null, null);
        return slots[0]!;
    }

    [Theory]
    [InlineData(MissionTrigger.Kill, false, DamageSource.Mine, 2, 1)]
    [InlineData(MissionTrigger.Kill, true, DamageSource.Weapon, 2, 1)]
    [InlineData(MissionTrigger.Kill, true, DamageSource.Grenade, 2, 0)]
    [InlineData(MissionTrigger.Kill, false, DamageSource.Grenade, 1, 0)]
    [InlineData(MissionTrigger.GrenadeKill, false, DamageSource.Grenade, 2, 1)]
    [InlineData(MissionTrigger.Headshot, true, DamageSource.Weapon, 2, 1)]
    [InlineData(MissionTrigger.SecondaryFireModeKill, false, DamageSource.Weapon, 2, 0)]
    [InlineData(MissionTrigger.KillFromBehindCover, false, DamageSource.Weapon, 2, 0)]
    public void A_kill_counts_for_what_it_was(MissionTrigger trigger, bool withHeldGun, DamageSource source, int victimsTeam, int progress)
    {
        using var range = new FiringRange();
        var victim = range.Dummy(new(0, 0, 10), victimsTeam);
        var slot = Assign(range, trigger, withHeldGun ? range.Weapon.Settings.Weapon : WeaponType.All);

        Post(new PlayerKilledEvent(KilledByHeadshot: true, range.Player.NetId, victim.NetId, default, source, default));
        Post(new PlayerKilledEvent(KilledByHeadshot: true, victim.NetId, range.Player.NetId, default, source, default));

        Assert.Equal(progress, slot.CurrentProgress);
    }

    [Fact]
    public void Nobody_wins_against_nobody()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false });
        match.RunUntil(GamePhase.Attack);
        var slot = Assign(match, MissionTrigger.WinMatch);
        Post(new ServerWeaponShootEvent(match.Player.Identity, default));

        match.Mode.DebugWin(match.Player.TeamId);

        Assert.Equal(0, slot.CurrentProgress);
    }

    [Fact]
    public void Only_the_players_own_slides_out_of_a_run_count()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 10), Obstacle.Facing(0, -5));
        var slot = Assign(yard, MissionTrigger.SlideFromMovement);
        var slides = new EventLog<SlideStartedEvent>();
        yard.Pilot.Slide();
        yard.Pilot.FinishSlide();
        Assert.Equal(0, slot.CurrentProgress);

        yard.Pilot.Place(Vector3.Zero);
        Pilot.Hold("W");
        yard.Run(0.3f);
        Post(slides.Single() with { SceneObjectId = -1 });
        Assert.Equal(0, slot.CurrentProgress);

        yard.Pilot.Slide();
        yard.Pilot.FinishSlide();
        Assert.Equal(1, slot.CurrentProgress);
    }

    [Fact]
    public void Steps_made_while_a_popup_is_up_join_in_the_next_one_which_ticks_the_mission_off()
    {
        using var range = new FiringRange();
        Assign(range, MissionTrigger.Kill);
        var popup = range.Get<UIInGameMissionNotifications>()._popup;
        List<string> shown = [];

        Kill();
        Watch(1);
        for (var kill = 0; kill < 4; kill++)
            Kill();
        Watch(12);

        Assert.Equal(["", "0", "1", "", "1", "2", "3", "4", "tick", ""], shown);

        void Kill() => range.Get<IMissionManager>().IncrementProgress(MissionTrigger.Kill, 1, WeaponType.All);

        void Watch(float seconds)
        {
            for (var end = Time.Now + seconds; Time.Now < end; range.Step())
            {
                var seen = !popup._canvasGroup.Active ? "" : popup._checkMark.Active ? "tick" : popup._progressText.Text[..1];
                if (seen != shown.LastOrDefault())
                    shown.Add(seen);
            }
        }
    }
}
