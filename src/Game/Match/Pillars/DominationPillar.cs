namespace Zarvel.Game.Match;

/// <summary>A pillar that only scores: no ground goes with it.</summary>
public sealed class DominationPillar(PillarBase.Setup setup, DominationSettingsSO dominationSettings) : PillarBase(setup)
{
    protected override PillarSettings SetSettings() => dominationSettings.PillarSettings;
}
