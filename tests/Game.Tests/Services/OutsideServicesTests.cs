namespace Zarvel.Game.Tests;

public sealed class OutsideServicesTests
{
    [Fact]
    public void An_adapter_that_fails_costs_only_its_own_copy_of_an_event()
    {
        using var app = new TestApp();
        app.Expect(nameof(InvalidOperationException));
        var firebase = new HearingFirebase();
        (OutsideServices.Current.DevToDev, OutsideServices.Current.Firebase) = (new BrokenDevToDev(), firebase);

        Analytics.Event("Test", new Dictionary<string, object?> { ["Int"] = 1, ["Flag"] = true, ["Enum"] = DayOfWeek.Monday });

        Assert.Contains("AnalyticsEvent: <b>Test</b> { { Int: 1 } { Flag: True } { Enum: Monday } }", app.Logged);
        Assert.Equal(new Dictionary<string, object> { ["Int"] = 1L, ["Flag"] = "true" }, firebase.Heard);
        Assert.Single(app.Errors);
    }

    [Theory]
    [InlineData(AdNotice.RewardEarned, 1)]
    [InlineData(AdNotice.FailedToShow, 0)]
    public async Task An_ad_rewards_inside_a_frame_and_only_when_earned(AdNotice outcome, int rewards)
    {
        var ads = new ScriptedAds();
        using var game = new TestGame(before: () => OutsideServices.Current.Ads = ads);
        var network = game.App.Context.Child(context =>
        {
            context.Bind<RewardedAdManager>().ToNewObject().AtStart();
            context.Bind<IAdManager>().To<AdManagerAdMob>();
            context.Bind<RewardedAdControllerAdMob>().ToNewObject().WithInterfaces();
        });
        game.Step();
        network.Get<IAdManager>().InitializePostGDPR();
        var rewarded = 0;

        network.Get<RewardedAdManager>().ShowAd("Test", () => rewarded++);
        await Task.Run(() => ads.End(outcome), TestContext.Current.CancellationToken);
        Assert.Equal(0, rewarded);
        game.Do(() => game.Run(1.1f));

        Assert.Equal((rewards, 2), (rewarded, ads.Loads));
    }

    [Fact]
    public void Reminders_are_scheduled_only_while_the_app_is_in_the_background()
    {
        using var game = new TestGame();
        var platform = (OfflineNotifications)OutsideServices.Current.Notifications;
        var reminder = game.App.Context.Make<Reminder>();
        game.Get<NotificationManager>().RegisterNotifier(reminder);
        game.Get<NotificationManager>().RegisterNotifier(reminder);

        game.App.Paused = true;
        Assert.Single(platform.Scheduled);
        game.App.Paused = false;

        Assert.Empty(platform.Scheduled);
    }

    sealed class Reminder : NotificatorBase
    {
        public override CustomNotificationBase? PrepareNotification() => _notificationCreator.CreateNotification(new NotificationData());
    }

    sealed class BrokenDevToDev : OfflineDevToDev
    {
        public override void CustomEvent(string name, IReadOnlyDictionary<string, object>? parameters) =>
            throw new InvalidOperationException();
    }

    sealed class HearingFirebase : OfflineFirebase
    {
        public IReadOnlyDictionary<string, object>? Heard { get; private set; }

        public override void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters) => Heard = parameters;
    }

    sealed class ScriptedAds : IAdSdk
    {
        public event Action<AdNotice, string>? Noticed;

        public bool IsLoaded { get; private set; }
        public int Loads { get; private set; }

        public void Initialize(Action onComplete) => onComplete();

        public void Load()
        {
            (IsLoaded, Loads) = (true, Loads + 1);
            Noticed?.Invoke(AdNotice.Loaded, "");
        }

        public void Show() => IsLoaded = false;

        public void End(AdNotice outcome)
        {
            Noticed?.Invoke(outcome, "");
            Noticed?.Invoke(AdNotice.Closed, "");
        }
    }
}
