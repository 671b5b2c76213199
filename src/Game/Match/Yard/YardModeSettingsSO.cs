namespace Zarvel.Game.Match;

// SHELL(lead)
public sealed record YardModeSettingsSO;
