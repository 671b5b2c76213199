namespace Zarvel.Content;

/// <summary>What a match scene needs for its bots.</summary>
public static class BotServices
{
    public static Template Reservations { get; } = new("SpaceReservation", () => new SceneObject("SpaceReservation")
    {
        new SpaceReservation { ScanLayerMask = Values.Mask("SpaceReservation._scanLayerMask"), PawnLayer = GameLayers.Reservation },
    });

    public static SceneObject Create(IEnumerable<Component> guides)
    {
        var bots = new SceneObject("Bots") { new BotsManager { BotTemplate = FighterTemplates.Bot }, new GameplayBotsDifficultyManager() };
        foreach (var guide in guides)
            bots.Add(guide);
        return bots;
    }
}
