/*
 * Plays short scripts of game events against a CanvasManager and checks which states it announces
 * and which group is left showing. Each word of a script is looked up in Events and posted, then
 * the app runs for a while; the announced states are gathered through an event log.
 */
using State = Zarvel.Game.Hud.CanvasManager.CanvasState;

namespace Zarvel.Game.Tests;

public sealed class CanvasStateTests : IDisposable
{
    static readonly Dictionary<string, Action> Events = new()
    {
        ["team"] = () => Post(new LocalPlayerSetToTeamEvent(1, null!)),
        ["spectate"] = () => Post(new LocalPlayerSetAsSpectatorEvent()),
        ["killed"] = () => Post(new LocalPlayerKilledEvent()),
        ["watch"] = () => Post(new PlayerModeChangedEvent(PlayerSpawnType.Spectator)),
        ["shop"] = () => Post(new LocalOpenShopEvent()),
        ["closed"] = () => Post(new HeroSelectionClosedEvent()),
        ["cutscene"] = () => Post(new GameStartSequenceTimelinePlayEvent()),
        ["won"] = () => EndRound(winner: 2, overtime: false),
        ["drawn"] = () => EndRound(winner: 0, overtime: false),
        ["overtime"] = () => EndRound(winner: 0, overtime: true),
    };

    readonly TestApp _app = new();

    public void Dispose() => _app.Dispose();

    // Every state waits half a second; a dot lets a second pass. The cutscene has no entry.
    [Theory]
    [InlineData("team killed .", "Death")]
    [InlineData("team . killed . watch .", "Start Death PlayerSpectator")]
    [InlineData("spectate . killed .", "Spectate Spectate")]
    [InlineData("won . closed .", "")]
    [InlineData("team . drawn . overtime .", "Start RoundEndedStatic RoundEndedReplay")]
    [InlineData("team . won watch .", "Start RoundEndedReplay")]
    [InlineData("shop cutscene .", "Shop")]
    public void Events_lead_to_states_and_each_shows_only_its_group(string script, string expected)
    {
        // One group for each state but the cutscene. Its event therefore finds nothing to show,
        // and a shop opened just before it still appears.
        var groups = Enum.GetValues<State>().Where(state => state != State.Cutscene).ToDictionary(state => state, _ => new Widget());
        var canvas = new Canvas("HUD") { groups.Values };
        canvas.Add(new CanvasManager
        {
            _mainCanvas = canvas,
            UI = [.. groups.Values],
            _states = [.. groups.Select(group => new CanvasManager.CanvasAction(group.Key, [group.Value], TransitionTime: 0.5f))],
        });
        Scenes.Active.Add(canvas);
        List<State> announced = [];
        _ = new EventLog<CanvasStateChangedEvent>(e => announced.Add(e.State));

        foreach (var step in script.Split(' '))
        {
            Events.GetValueOrDefault(step)?.Invoke();
            // A word lets only 0.1 seconds pass, less than the transition takes, so the next word
            // can still replace the waiting state: "team killed ." announces Death alone.
            _app.Run(step == "." ? 1 : 0.1f);
        }

        Assert.Equal(expected, string.Join(' ', announced));
        // Only the group of the last announced state may be active. When nothing was announced,
        // TakeLast gives an empty list, and no group may show at all.
        Assert.Equal(announced.TakeLast(1), groups.Where(group => group.Value.Active).Select(group => group.Key));
        Assert.Empty(_app.Errors);
    }

    /// <summary>
    /// The scripts differ only in winner and overtime; a winner of 0 is the draw.
    /// </summary>
    static void EndRound(int winner, bool overtime) => Post(new RoundEndedEvent(1, 3, winner, overtime, RoundEndReason.TimeEnd, false, []));
}
