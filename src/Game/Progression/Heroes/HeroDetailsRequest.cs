namespace Zarvel.Game.Progression;

/// <summary>Tells the hero details scene whom to show and where to go back to.</summary>
public sealed class HeroDetailsRequest
{
    public string HeroId { get; set; } = "";

    public string PreviousScene { get; set; } = "";
}
