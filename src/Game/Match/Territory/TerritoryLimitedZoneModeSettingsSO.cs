namespace Zarvel.Game.Match;

/// <summary>The tuning of the limited-zone mode, times in seconds.</summary>
public sealed record TerritoryLimitedZoneModeSettingsSO : TerritoryModeSettingsSO
{
    public required float WarmupTime { get; init; }
    public required float BreakTime { get; init; }

    /// <summary>How long a team must hold a war zone's pillar, all spells together.</summary>
    public required float TakeOverTime { get; init; }

    public required float InterludeTime { get; init; }

    /// <summary>Whether the clocks stand still while the pillar is held by the team that owns the zone already.</summary>
    public bool TwoZonesMode { get; init; }
}
