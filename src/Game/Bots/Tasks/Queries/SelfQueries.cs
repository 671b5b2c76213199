namespace Zarvel.Game.Bots;

/// <summary>Writes the bot's own object.</summary>
public sealed class GetSelfSceneObject : TreeAction
{
    readonly Shared<SceneObject?> _outSceneObject = new();

    protected override TreeStatus OnUpdate()
    {
        _outSceneObject.Value = SceneObject;
        return TreeStatus.Success;
    }
}

/// <summary>Writes the bot's own object, which is also its transform.</summary>
public sealed class PrepareBot : TreeAction
{
    readonly Shared<SceneObject?> _thisSceneObject = new();
    readonly Shared<SceneObject?> _thisTransform = new();

    protected override TreeStatus OnUpdate()
    {
        _thisSceneObject.Value = _thisTransform.Value = SceneObject;
        return TreeStatus.Success;
    }
}

/// <summary>Writes the distances at which the bot's weapon is of use; fails for a weapon that bots do not know.</summary>
public sealed class GetCurrentWeaponSettings : TreeAction
{
    readonly Shared<float> _outMinDistance = new();
    readonly Shared<float> _outMaxDistance = new();
    readonly Shared<float> _outOptimalDistance = new();

    BotPlayerWeaponController Weapons => field ??= SceneObject.Need<BotPlayerWeaponController>();

    protected override TreeStatus OnUpdate()
    {
        if (Weapons.GetBotsWeaponSettingForCurrentWeapon() is not { } weapon)
            return TreeStatus.Failure;

        (_outMinDistance.Value, _outMaxDistance.Value, _outOptimalDistance.Value) =
            (weapon.MinDistance, weapon.MaxDistance, weapon.OptimalDistance);
        return TreeStatus.Success;
    }
}

/// <summary>Writes how good the game mode thinks the bot's situation is: the higher, the bolder it may be.</summary>
public sealed class GetTacticsScoreForPlayer : TreeAction
{
    readonly Shared<int> _outScore = new();

    [Inject] readonly GameModeBase _gameMode = null!;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override TreeStatus OnUpdate()
    {
        _outScore.Value = _gameMode.GetTacticsScoreForPlayer(Self);
        return TreeStatus.Success;
    }
}
