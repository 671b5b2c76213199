using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class MessageTests
{
    /// <summary>A message is a letter and its priority; a dot lets a quarter of a second pass.</summary>
    [Theory]
    [InlineData("a5", "a@0")]
    [InlineData("a5 b3 c0 d3", "a@0 c@1 b@2 d@3")]
    [InlineData("a5 b5 c5 . . d0", "a@0 d@1 b@2 c@3")]
    [InlineData("a5 . . . . . . b5", "a@0 b@1.5")]
    public void Messages_wait_their_turn_and_the_weightiest_goes_first(string arrivals, string expected)
    {
        using var test = new TestApp();
        List<string> shown = [];
        var queue = new MessegeQue(bufferTimer: 0.2f, waitForNextMessage: 0.99f);
        queue.OnShowMessegeEvent += message => shown.Add($"{((HudMessege)message).Content}@{MathF.Round(Time.Now * 2) / 2}");
        foreach (var word in arrivals.Split(' '))
        {
            if (word == ".")
                Pass(0.25f);
            else
                queue.ScheduleMessage(new HudMessege(null, word[..1], word[1] - '0'));
        }
        Pass(5);
        Assert.Equal(expected, string.Join(' ', shown));

        void Pass(float seconds)
        {
            for (var end = Time.Now + seconds; Time.Now < end; queue.Tick())
                test.Step();
        }
    }

    [Fact]
    public void The_feed_tells_of_the_players_own_fights_also_where_nobody_killed_him()
    {
        using var range = new FiringRange();
        var (enemy, other, mate) = (range.Dummy(new(0, 0, 9)), range.Dummy(new(2, 0, 9)), range.Dummy(new(4, 0, 9), team: 1));
        var (name, mateName) = (enemy.Identity.UserIdentity!.UserName, mate.Identity.UserIdentity!.UserName);
        var feed = range.Get<UIMessege>();

        Assert.Empty(LinesAfter(mate.NetId, other, headshot: false));
        Assert.Equal([$"Knockout {name}", $"Headshot {name}"], LinesAfter(range.Player.NetId, enemy, headshot: true));
        Assert.Equal([$"Own side {mateName}"], LinesAfter(range.Player.NetId, mate, headshot: false));
        Assert.Equal(["Downed by "], LinesAfter(killer: 0, range.Player, headshot: false));

        string[] LinesAfter(uint killer, PlayerTeamController victim, bool headshot)
        {
            range.Run(5);
            feed.OnPlayerKilled(new(headshot, killer, victim.NetId, default, DamageSource.Weapon, default));
            range.Run(1);
            return [.. feed.SceneObject.GetAll<UIMessegeItem>(In.Children).Select(line => $"{line._caption.Text} {line._text.Text}")];
        }
    }

    [Theory]
    [InlineData(UIMessegeSettingsSO.Receiver.Me, true, "RevengeIssued")]
    [InlineData(UIMessegeSettingsSO.Receiver.Me, false, "")]
    [InlineData(UIMessegeSettingsSO.Receiver.Enemy, true, "")]
    [InlineData(UIMessegeSettingsSO.Receiver.Enemy, false, "RevengeReceived")]
    public void A_sworn_revenge_is_told_to_whom_the_settings_name(UIMessegeSettingsSO.Receiver receiver, bool swears, string told)
    {
        using var range = new FiringRange();
        var (enemy, messenger) = (range.Dummy(new(0, 0, 9)), Scenes.Find<AchivementMessenger>()!);
        var notices = new EventLog<AchivementMessege>();
        messenger._messegeSettings = messenger._messegeSettings with { MessegePriorities = [new(Achievements.RevengeIssued, receiver)] };

        messenger.OnServerRevengeIssued(swears ? new(range.Player.NetId, enemy.NetId) : new(enemy.NetId, range.Player.NetId));
        range.Step(3);

        Assert.Equal(told, string.Concat(notices.Select(notice => notice.Type)));
        Assert.All(notices, notice => Assert.Same(enemy, notice.Enemy));
    }

    [Fact]
    public void Every_screen_of_the_arena_shows_anybodys_achievement()
    {
        using var range = new FiringRange();
        var enemy = range.Dummy(new(0, 0, 9));
        Post(new AchivementMessege(enemy, null, Achievements.DoubleKill));

        var screens = Scenes.FindAll<TVScreenAchievement>(inactive: false);
        Assert.Equal(4, screens.Count);
        Assert.All(screens, screen =>
            Assert.Equal((enemy.Identity.UserIdentity!.UserName, "double knockout"), (screen._playerName.Text, screen._achievement.Text)));
        Assert.Empty(Scenes.FindAll<UIMessegeItem>(inactive: false));
    }

    [Fact]
    public void The_weapon_panel_takes_clicks_and_follows_what_is_in_the_hand()
    {
        using var range = new FiringRange();
        range.Player.SceneObject.Need<Inventory>().ForceEquipGrenades(GrenadeType.Scan, amount: 1, slot: 0);
        range.Carry(WeaponType.Sniper, WeaponType.Glock);
        range.Run(0.5f);
        var styles = Scenes.Find<UICrosshairStyleSwitcher>()!._styleItems;
        Assert.Equal(CrosshairDisplayStyle.Vertical, styles.Single(style => style.StyleGameObject.Active).Style);

        var held = Scenes.Find<UIHeldGrenade>()!;
        List<Widget> hits = [];
        Widget[] buttons =
            [Scenes.Find<UIReloadButton>()!._button, Scenes.Find<UISwapWeaponButton>()!._button, held._slots[0].Light.Parent!];
        Assert.All(buttons, button =>
        {
            Canvases.Raycast(button.ScreenRect.Centre, hits);
            Assert.Same(button, hits[0]);
        });

        range.Tap("Three");
        Assert.Equal((true, false, true), (held._slots[0].Light.Active, held._slots[1].Light.Active, held._weaponPanel.Alpha < 1));
        range.Tap("Three");
        Assert.Equal((false, 1), (held._slots[0].Light.Active, held._weaponPanel.Alpha));
    }
}
