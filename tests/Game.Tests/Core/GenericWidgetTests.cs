/*
 * Tests small interface widgets (countdowns, toasts, tween effects, hints, labels and press tints)
 * by adding them to the active scene of a fresh TestGame. Each test then moves time on with Step
 * for frames or Run for seconds, and reads back what the widget shows. The countdowns read the
 * app's UtcNow instead, so their tests set that clock themselves. Widgets are set up through their
 * underscored fields before they join the scene.
 */
namespace Zarvel.Game.Tests;

public sealed class GenericWidgetTests : IDisposable
{
    readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// 50 hours are 2 days and 2 hours: the plain timer says "2 days" only if dayFormat is on, and
    /// at 26 hours it keeps to hours even then. 3909.5 seconds are 1 hour, 5 minutes and 9 seconds.
    /// A time already past shows as zero, not as a negative.
    /// </summary>
    [Theory]
    [InlineData(50 * 3600 + 0.5, true, "2 days", "days 2")]
    [InlineData(50 * 3600 + 0.5, false, "50:0:0", "days 2")]
    [InlineData(26 * 3600 + 0.5, true, "26:0:0", "days 1")]
    [InlineData(3909.5, true, "1:5:9", "hours 1")]
    [InlineData(1800.5, false, "0:30:0", "minutes 30")]
    [InlineData(-5, false, "0:0:0", "minutes 0")]
    public void Countdowns_choose_their_format(double secondsLeft, bool dayFormat, string plain, string advanced)
    {
        _game.App.UtcNow = new DateTime(2030, 1, 1);
        // The order is mixed on purpose. At 3909.5 seconds the first format that fits would be
        // minutes, and at 50 hours the last would be hours, so only choosing the highest threshold
        // reached gives the expected texts. The placeholders run from days {0} to seconds {3}.
        UIAdvancedCountdownTimer.FormatThreshold[] formats = [new("days {0}", Days: 1), new("minutes {2}"), new("hours {1}", Hours: 1)];
        UICountdownBase[] timers =
        [
            new UICountdownTimer { _timeText = new Label(Theme.Body), _dayFormat = dayFormat },
            new UIAdvancedCountdownTimer { _timeText = new Label(Theme.Body), _formats = formats },
        ];

        foreach (var timer in timers)
            Scenes.Active.Add(timer).SetEndTime(_game.App.UtcNow.AddSeconds(secondsLeft));
        _game.Step();

        Assert.Equal([plain, advanced], timers.Select(timer => timer._timeText.Text));
    }

    [Fact]
    public void A_countdown_that_is_set_to_the_same_end_again_tells_of_it_once()
    {
        var timer = Scenes.Active.Add(new UIAdvancedCountdownTimer { _timeText = new Label(Theme.Body), _formats = [new("{3}")] });
        var (end, told) = (new DateTime(2030, 1, 1), 0);
        timer.OnTimerEnd += () => told++;

        // Twelve passes from 2 seconds before the end to 0.75 after it. Four of them set an end
        // that has come already, yet the event may fire only for the first.
        for (var seconds = 2f; seconds > -1; seconds -= 0.25f)
        {
            _game.App.UtcNow = end.AddSeconds(-seconds);
            timer.SetEndTime(end);
            _game.Step();
        }

        Assert.Equal(1, told);
    }

    [Fact]
    public void A_second_toast_stays_its_whole_time()
    {
        var toast = _game.App.Context.Get<UIToastMessage>();

        toast.Show("first");
        _game.Run(2);
        toast.Show("second");
        // The second message starts again from below the screen, as Y grows downwards. It is still
        // up 2.5 seconds later, which is 4.5 after the first, and gone at 2.9, so the first one's
        // timer must not cut it short.
        Assert.True(toast._messageRectTransform.ScreenRect.Min.Y >= Screen.Height);
        _game.Run(2.5f);
        Assert.True(toast._messageRectTransform.ScreenRect.Min.Y < Screen.Height - 50);
        _game.Run(0.4f);

        Assert.False(toast._messageRectTransform.Active);
    }

    [Theory]
    [InlineData(false, 1.7f)]
    [InlineData(true, 1.2f)]
    public void A_tween_effect_pauses_or_rewinds_while_disabled(bool restarts, float scale)
    {
        // The scale grows by 1 each second and must stand still for the second spent disabled.
        // Pausing gives 1 + 0.5 + 0.2 = 1.7, while restarting gives 1 + 0.2 = 1.2.
        var pulse = new DoScale { _endValue = new(2), _ease = Ease.Linear, _restartOnDisable = restarts };
        var widget = Scenes.Active.Add(new Widget { pulse });

        _game.Run(0.5f);
        pulse.Enabled = false;
        _game.Run(1);
        pulse.Enabled = true;
        _game.Run(0.2f);

        Assert.Equal(scale, widget.Scale.X, 0.03f);
    }

    [Fact]
    public void A_fill_timer_counts_down_and_stops()
    {
        var timer = Scenes.Active.Add(new UIFillImageTimer { _fillImage = new Panel(Theme.Hi), _countDown = true });
        timer.Set(2);
        timer.StartTimer();
        _game.Run(1);
        Assert.Equal(0.5f, timer._fillImage.Fill, 1e-3f);
        // Runs half a second past the end to show that the fill stops at 0 and does not go below.
        _game.Run(1.5f);
        Assert.Equal(0, timer._fillImage.Fill);
    }

    [Fact]
    public void A_hint_folds_into_its_icon_and_a_click_unfolds_it_for_a_while()
    {
        (Widget text, Widget icon, Button button) = (new(), new(), new(ButtonStyle.Bare));
        var items = new UITwoItemsScaleSwitch { _first = text, _second = icon };
        Scenes.Active.Add(new Widget { text, icon, items, new UITextToIconHint { _switch = items, _showIconHintButton = button } });
        // Single demands that exactly one of the two is active at full size, so a moment in the
        // middle of a switch would fail.
        Widget ShownAfter(float seconds)
        {
            _game.Run(seconds);
            return Assert.Single([text, icon], item => item.Active && item.Scale == Vector2.One);
        }

        // The text stays for about 3 seconds at first but only about 2 after a click, so the
        // probes lie just before and some way after each change.
        Assert.Same(text, ShownAfter(2.9f));
        Assert.Same(icon, ShownAfter(0.5f));
        button.Click();
        Assert.Same(text, ShownAfter(1.9f));
        Assert.Same(icon, ShownAfter(0.5f));
    }

    [Fact]
    public void A_greeting_takes_the_players_name_once_it_is_known_and_its_shadow_follows()
    {
        (Label greeting, Label shadow) = (new(Theme.Body, "Hello, {0}!"), new(Theme.Body));
        greeting.Holding(new UIFormatTextWithUserName { _label = greeting }, new TextLabelPopulateText { _populateTo = [shadow] });
        _game.App.Context.Create(new Template("Greeting", () => greeting.SceneObject));
        _game.RunUntil(() => UserRepresentation.Instance.IsSet);
        // The name may be set after the labels had their turn in that frame, so one more step lets
        // the greeting and then its shadow catch up.
        _game.Step();
        Assert.Equal($"Hello, {UserRepresentation.Instance.User.UserName}!", shadow.Text);
    }

    [Fact]
    public void A_press_darkens_only_while_the_pointer_is_inside()
    {
        var plate = new Panel(Theme.Hi, At.Centre(100, 100)) { RayTarget = true };
        Scenes.Active.Add(new Canvas("Buttons") { plate.Holding(new UIGraphicsPressedColor { _targetGraphics = [plate] }) });
        // With game time stopped, the tint can change only if its fade runs on unscaled time.
        Time.Scale = 0;
        // Press inside, drag out, come back with the button still down, then release: the plate
        // has to darken again on the return without a new press.
        Colour[] tints = [Tint(0, true), Tint(200, true), Tint(0, true), Tint(0, false)];
        Assert.Equal([Colour.Grey, Colour.White, Colour.Grey, Colour.White], tints);

        Colour Tint(float aside, bool down)
        {
            Controls.Point(0, Screen.Size / 2 + new Vector2(aside, 0), down);
            _game.Run(0.2f);
            return plate.Tint;
        }
    }
}
