using State = Zarvel.Game.Hud.CanvasManager.CanvasState;

namespace Zarvel.Content;

/// <summary>The display of a match: its groups, and which of them each state shows.</summary>
public static class MatchHud
{
    internal static ScreenTexts Texts => ScreenTexts.Of("HUD");

    public static void Register() => Resources.Add(HudHits.Marker);

    /// <summary>The groups are authored active, so that their widgets are created and listen before the manager hides them.</summary>
    public static Canvas Create(Venue venue, ModeParts mode, ClientGameEndSequence endSequence)
    {
        var marks = HudMarks.Create(mode.Goals());
        var score = mode.Score();
        var fighter = Group("Fighter", Shade(), HudSlideGuide.Create(), InputPanels.Create());
        // Above the aiming panels, whose touch areas would take their clicks.
        fighter.Add([HudVitals.Create(), HudWeapons.Create(), HudHits.Create()]);
        fighter.Add([MatchMenu.Hint(), OnScreenButtons.Create(), InventoryWheel.Create()]);
        var respawn = HudNotices.Respawn(At.Bottom(150, h: 104));
        var watching = HudNotices.Watching();
        var noRoom = HudNotices.NoRoom();
        var rules = mode.Briefing();
        var roundEnd = mode.RoundEnd();
        var (replay, summary) = (venue.Replay, mode.RoundSummary());

        var shopScreen = ShopScreen.Create();
        var shopOpener = ShopScreen.Opener();

        // Showing this one opens a screen, so it alone begins hidden.
        var shop = Group("Shop", new HeroSelectionActivityController()).Hidden();

        Widget[] ShownIn(State state) => state switch
        {
            State.Introduction => [score, rules],
            State.Shop => [score, shopScreen, shop],
            // A guest is never put into the introduction; the rules hide themselves when it is over.
            State.Start => [marks, fighter, score, rules, shopOpener],
            State.Death => [marks, score, respawn, shopOpener],
            State.PlayerSpectator => [marks, score, respawn, watching, shopOpener],
            // The state of who only watches never changes, but a round board shows and hides itself.
            State.Spectate when mode is PillarParts => [marks, score, watching, noRoom, roundEnd],
            State.Spectate => [marks, score, watching, noRoom],
            State.RoundEndedReplay when replay is not null => [replay],
            State.RoundSummary when summary is not null => [score, summary],
            State.RoundEndedReplay or State.RoundEndedStatic or State.RoundSummary => [score, roundEnd],
            _ => [],
        };

        Widget[] groups = [marks, fighter, score, respawn, watching, noRoom, rules, roundEnd, shopOpener, shopScreen, shop];
        groups = [.. groups, .. new[] { replay, summary }.OfType<Widget>()];
        var delays = Values.Named<Delay[]>("_states", nameof(CanvasManager));
        var canvas = new Canvas("HUD", CanvasOrder.Hud) { groups, HudFeed.Create() };
        canvas.Add(ShopScreen.Pictures());
        canvas.Add(new CanvasManager
        {
            _mainCanvas = canvas,
            _gameEndSequence = endSequence,
            UI = groups,
            _states = [.. delays.Select(it => new CanvasManager.CanvasAction(it.State, ShownIn(it.State), it.TransitionTime))],
        });
        canvas.SceneObject.SetLayers(GameLayers.UI);
        return canvas;
    }

    internal static Widget Group(string name, params Component[] parts) => new Widget(At.Fill()) { parts }.Named(name);

    static Panel Shade() => new(new Look(Theme.Ink9.WithAlpha(0), Theme.Ink9.WithAlpha(0.55f)), At.FillBottom(220));

    sealed record Delay(State State, float TransitionTime);
}
