namespace Zarvel.Game.Bots;

/// <summary>Holds while a pillar counts who stands at it; a limited zone's does so only during the attack.</summary>
public sealed class IsPillarInPlay : TreeCondition
{
    readonly Shared<SceneObject?> _pillar = new();

    protected override bool Holds() => _pillar.Value?.Get<PillarBase>() is { CountsFighters: true };
}

/// <summary>Holds while a pillar within a distance is not wholly the bot's team's.</summary>
public sealed class IsPillarToTake : TreeCondition
{
    readonly Shared<SceneObject?> _pillar = new();
    readonly Shared<float> _within = 10;

    protected override bool Holds() => _pillar.Value is { } pillar
        && Vector3.Distance(pillar.Position, SceneObject.Position) <= _within.Value
        && !pillar.Need<PillarBase>().IsFullFor(SceneObject.Need<PlayerTeamController>().Team);
}

/// <summary>Holds while the bot is about to cross, or has crossed, a barrier that would stop a person of its team.</summary>
public sealed class IsAtEnemyBarrier : TreeCondition
{
    const float Margin = 1.5f;

    [Inject] readonly GameModeBase _gameMode = null!;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override bool Holds()
    {
        if (_gameMode is not TerritoryModeManager { Zones: [var first, .., var last] } territory)
            return false;
        var ahead = MaldrekUtilities.ZeroYDirection(first.SceneObject.Position, last.SceneObject.Position) * Self.Team.Pick(1, -1, 0);
        return territory.GetZoneAtPosition(SceneObject.Position + ahead * Margin)?.Heals(Self.Team.Opposite()) ?? false;
    }
}
