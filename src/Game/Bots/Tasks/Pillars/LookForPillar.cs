namespace Zarvel.Game.Bots;

/// <summary>
/// Writes the pillar that the bot should go to. On a line of zones that is the next to take, unless the team's own front one is
/// being lost; among free pillars it is the nearest that the team does not hold safely.
/// </summary>
public sealed class LookForPillar : TreeAction
{
    /// <summary>A safe pillar counts as so much farther away: it is guarded only when there is nothing else to do.</summary>
    const float SafeDetour = 60;

    /// <summary>Up to this much is added by chance, so that a team does not move as one.</summary>
    const float Whim = 14;

    readonly Shared<SceneObject?> _outPillar = new();

    [Inject] readonly GameModeBase _gameMode = null!;

    readonly List<PillarBase> _pillars = [];

    Ownership Team => SceneObject.Need<PlayerTeamController>().Team;

    protected override void OnLoad() => Scenes.FindAll(_pillars);

    protected override TreeStatus OnUpdate()
    {
        _outPillar.Value = (_gameMode is TerritoryModeManager territory ? OnTheLine(territory) : AmongFreeOnes())?.SceneObject;
        return SuccessIf(_outPillar.Value is not null);
    }

    PillarBase? OnTheLine(TerritoryModeManager territory) =>
        territory.GetLastZoneInSequence(Team)?.Pillar is { CountsFighters: true } front && !front.IsFullFor(Team)
            ? front
            : territory.GetNextZoneToTakeOver(Team)?.Pillar;

    PillarBase? AmongFreeOnes()
    {
        (PillarBase? Pillar, float Cost) best = (null, float.PositiveInfinity);
        foreach (var pillar in _pillars)
        {
            var whim = pillar.SceneObject == _outPillar.Value ? 0 : Whim * App.Current.Random.Value;
            var detour = pillar.IsFullFor(Team) ? SafeDetour : 0;
            var cost = Vector3.Distance(SceneObject.Position, pillar.SceneObject.Position) + whim + detour;
            if (cost < best.Cost)
                best = (pillar, cost);
        }

        return best.Pillar;
    }
}
