/*
 * Tests the widgets of the HUD one at a time. A test builds a widget with plain labels and panels
 * in its fields, and most add it to the active scene, post the event it listens to and let the
 * game run as long as the effect takes. Then they read the text, fill, colour or size. A few call
 * a method of the widget directly instead of posting.
 */
namespace Zarvel.Game.Tests;

public sealed class HudWidgetTests : IDisposable
{
    readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(UIRoundTimer.TimerType.RoundTimer, 65.2f, "1:06")]
    [InlineData(UIRoundTimer.TimerType.RoundTimer, -0.01f, "0:00")]
    [InlineData(UIRoundTimer.TimerType.BreakTimer, 65.2f, "66")]
    [InlineData(UIRoundTimer.TimerType.GameTimer, 65.2f, "")]
    public void Clocks_round_up(UIRoundTimer.TimerType type, float seconds, string shown)
    {
        var clock = Scenes.Active.Add(new UIRoundTimer { _timer = new Label(Theme.Score), _type = type });

        // No step follows, so the text has to be set while the event is handled. 65.2 seconds
        // round up to 66, shown as 1:06 or as plain 66; the game timer ignores this event and
        // stays empty.
        Post(new RoundTimerUpdatedEvent { TimeLeft = seconds });

        Assert.Equal(shown, clock._timer.Text);
    }

    [Fact]
    public void What_was_spent_is_gone_from_the_display_within_a_second_while_the_match_is_slowed_for_a_hint()
    {
        var money = Scenes.Active.Add(new UIHajsDisplay { _hajsText = new Label(Theme.Score), PreviousHajs = 500 });
        // At this scale a second of play brings only 0.05 seconds of game time. A count that went
        // by game time would still be on its way to 300.
        Time.Scale = 0.05f;

        Post(new LocalMoneyUpdatedEvent(300));
        _game.Run(1);

        Assert.Equal("$300", money._hajsText.Text);
    }

    [Theory]
    [InlineData(12, 30, 0, 0.4f, false)]
    [InlineData(0, 30, 0.5f, 0.75f, true)]
    [InlineData(30, 30, 0.01f, null, false)]
    [InlineData(0, 1, 0, null, false)]
    [InlineData(0, 0, 0, null, false)]
    public void The_ring_shows_magazine_or_reload(int rounds, int magazine, float reloadLeft, float? fill, bool reloading)
    {
        // One panel serves as both ring and group, so its Active tells whether the display is
        // shown, and null stands for hidden.
        var ring = new Panel(Look.Plain);
        var progress = Scenes.Active.Add(new UIAmmoInMagProgress { _bulletsInMagProgress = ring, _canvasGroup = ring });

        // With half a second of two left, the ring is filled to 1 - 0.5 / 2 = 0.75 and is red;
        // without a reload, 12 of 30 rounds give 0.4. A full magazine hides it even with a little
        // reload time left, and so does a magazine of one or none.
        progress.Refresh(rounds, magazine, reloadTime: 2, reloadLeft);

        Assert.Equal((fill, reloading), (ring.Active ? ring.Fill : null, ring.Colour == Colour.Red));
    }

    [Theory]
    [InlineData(0, 75, "#80FFFFFF")]
    [InlineData(0, 25, "#808080FF")]
    [InlineData(0, -30, "#FF0000FF")]
    [InlineData(1, 25, "#0000FFFF")]
    public void A_hits_colour_tells_what_is_left(float armour, float health, string colour) =>
        Assert.Equal(colour, new HealthToColorMapSO().GetColor(armour, health, maxHealth: 100).ToString());

    [Theory]
    [InlineData(70, 100, 100, 1, 0.3f, 140)]
    [InlineData(70, 100, 60, 0.3f, 0.3f, 140)]
    [InlineData(-20, 100, 10, 1, 1, 0)]
    [InlineData(100, 0, 100, 0, 0, 0)]
    public void A_hit_flashes_and_the_rim_settles(float health, float maximum, float before, float flash, float settled, float width)
    {
        // The full bar is 200 wide, so 70 of 100 gives 140. Health below zero and a maximum of
        // zero both have to end at a width of 0.
        UIVitalsBar Bar() => new() { _maskRectTransform = new Widget(At.Sized(200, 10)) };
        var rim = new Panel(Colour.Clear);
        var display = Scenes.Active.Add(new UIPlayerHealthDisplay { _overlayImage = rim, _healthBar = Bar(), _armorBar = Bar() });

        // The third value is the health before. Falling from 100 to 70 flashes to 1 and settles at
        // the missing share, 0.3; rising from 60 to 70 shows 0.3 with no flash.
        Post(new LocalPlayerHealthUpdatedEvent(health, maximum, before));
        _game.Run(0.15f);
        Assert.Equal(flash, rim.Opacity, 1e-3f);
        _game.Run(0.2f);

        Assert.Equal(settled, rim.Opacity, 1e-3f);
        Assert.Equal(width, display._healthBar._maskRectTransform.Size.X, 1e-3f);
    }

    [Fact]
    public void The_round_board_marks_each_win_and_skips_rounds_it_has_no_place_for()
    {
        Template<UITeamRoundItem> item = new("Round", () =>
            new UITeamRoundItem { _roundNumber = new Label(Theme.Tag), _skullImage = new Panel(Theme.Hi) });
        UITeamRound Row() => new() { _itemTemplate = item, _parent = new Widget(), _roundsWon = new Label(Theme.Score) };
        var board = new UIRoundDisplay
        {
            _blueTeam = Row(), _redTeam = Row(), _blueWinsText = new(), _redWinsText = new(), _content = new(),
        };
        // Writes a row as text: an x for each round marked as won, a dash for each other one, then
        // the number of wins.
        string Read(UITeamRound row) =>
            string.Concat(row._parent.SceneObject.GetAll<UITeamRoundItem>(In.Children).Select(it => it._skullImage.Active ? 'x' : '-'))
            + row._roundsWon.Text;

        // Four results for three places. Red wins the third and the fourth round: the fourth gets
        // no mark but still counts, hence one x and a 2.
        board.OnRoundEnded(new RoundEndedEvent { RoundsMax = 3, RoundsResults = [new(1, 0, 0), new(0, 0, 0), new(2, 0, 0), new(2, 0, 0)] });

        Assert.Equal(("x--1", "--x2"), (Read(board._blueTeam), Read(board._redTeam)));
        Assert.Equal((false, true), (board._blueWinsText.Active, board._redWinsText.Active));
    }

    [Fact]
    public void The_winner_sign_shows_one_banner_and_a_node_for_each_zone()
    {
        var sign = Scenes.Active.Add(new UIWinnerSign
        {
            _teamBlueBanner = new Panel(Theme.Blue).Hidden(),
            _teamRedBanner = new Panel(Theme.Red).Hidden(),
            _zoneNodeTemplate = new("Node", () => new Panel(Theme.Hi)),
            _zoneParent = new Row(),
            _blueTeamZoneColor = Theme.Blue,
            _redTeamZoneColor = Theme.Red,
        });
        Post(new SummaryWinnerSet { WinnerTeamId = 2, BlueTeamZones = 1, RedTeamZones = 2 });
        Assert.Equal((false, true), (sign._teamBlueBanner.Active, sign._teamRedBanner.Active));
        // Blue's nodes come first, then red's. The cast also fails if anything but the panels from
        // the template was put into the row.
        Assert.Equal([Theme.Blue, Theme.Red, Theme.Red], sign._zoneParent.Children.Cast<Panel>().Select(node => node.Colour));
    }

    [Fact]
    public void The_combo_gauge_shows_while_its_energy_comes_back()
    {
        Panel[] segments = [new(Theme.Hi), new(Theme.Hi), new(Theme.Hi)];
        var gauge = new Widget();
        Scenes.Active.Add(new UIComboProgress
        {
            _canvasGroup = gauge, _segments = segments, _regeneratingColor = Theme.Mid, _fullColor = Theme.Volt,
        });

        // Energy of 1.5 over three segments fills the first, half of the second and none of the
        // third. Only the partly filled one takes the regenerating colour.
        Post(new SlidesEnergyUpdatedEvent(0, 0, CurrentComboEnergy: 1.5f, MaxComboEnergy: 3));
        _game.Run(1);
        Assert.Equal([(1, Theme.Volt), (0.5f, Theme.Mid), (0, Theme.Volt)],
            segments.Select(segment => (MathF.Round(segment.Fill, 2), segment.Colour)));
        Assert.Equal(1, gauge.Alpha);

        Post(new SlidesEnergyUpdatedEvent(0, 0, CurrentComboEnergy: 3, MaxComboEnergy: 3));
        _game.Run(1);
        // Once the energy is full, the gauge has to be gone within a second.
        Assert.False(gauge.Active);
    }

    [Fact]
    public void Money_counts_on_from_where_it_stands()
    {
        var money = Scenes.Active.Add(new UIHajsDisplay { _hajsText = new Label(Theme.Score), PreviousHajs = 100 });

        Post(new LocalMoneyUpdatedEvent(350));
        _game.Run(0.25f);
        var halfway = money.PreviousHajs;
        // The new sum arrives while the first count is still running. After one step the display
        // has to be close to where it stood, neither back at 100 nor ahead at 350 or 2450.
        Post(new LocalMoneyUpdatedEvent(2450));
        _game.Step();
        Assert.InRange(halfway, 250, 340);
        Assert.InRange(money.PreviousHajs, halfway, halfway + 250);
        _game.Run(0.5f);

        Assert.Equal("$2  450", money._hajsText.Text);
    }

    [Theory]
    [InlineData("""{"x":100,"y":-50,"z":0}""", 100, -50)]
    [InlineData("""{"x":5000,"y":0,"z":0}""", 0, 0)]
    [InlineData("{\"x\":", 0, 0)]
    public void The_vitals_panel_takes_only_a_usable_stored_place(string stored, float x, float y)
    {
        // Stored before the panel exists, because the place is taken up as the canvas is added; no
        // step runs afterwards.
        Preferences.Set(UIVitalsAndWeaponPanelDrag.VitalsAndWeaponPositionKey, stored);
        var panel = new Widget(At.Centre(50, 50));

        Scenes.Active.Add(new Canvas("HUD") { panel.Holding(new UIVitalsAndWeaponPanelDrag { _moveTransform = panel }) });

        // A place far outside is dropped and not moved to the edge, so 5000 gives 0 and 0, just as
        // broken text does.
        Assert.Equal(new Vector2(x, y), panel.LocalPosition);
    }
}
