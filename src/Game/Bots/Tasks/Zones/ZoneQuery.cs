namespace Zarvel.Game.Bots;

/// <summary>A task that picks a zone and writes its object; it fails when there is none.</summary>
public abstract class ZoneQuery : TreeAction
{
    readonly Shared<SceneObject?> _outZone = new();

    protected ZoneLine Line => field ??= new ZoneLine(SceneObject);

    /// <summary>Whether a failure empties the outputs; else they keep the last answer.</summary>
    protected virtual bool ClearsOnFailure => false;

    protected abstract YardZone? Pick();

    protected virtual void OnPicked(YardZone? zone) { }

    protected sealed override TreeStatus OnUpdate()
    {
        var zone = Pick();
        if (zone is null && !ClearsOnFailure)
            return TreeStatus.Failure;

        _outZone.Value = zone?.SceneObject;
        OnPicked(zone);
        return SuccessIf(zone is not null);
    }
}

/// <summary>The zone in which the bot stands; if asked, the first fight zone in place of a base.</summary>
public sealed class GetCurrentZone : ZoneQuery
{
    [TreeValue] readonly bool _ignoreBaseZone = false;

    protected override YardZone? Pick() => _ignoreBaseZone && Line.Current is { ZoneType: YardZoneType.Base } ? Line[0] : Line.Current;
}

/// <summary>The other team's base.</summary>
public sealed class GetEnemyBaseZone : ZoneQuery
{
    protected override YardZone? Pick() => Line.Yard?.GetTeamBaseZone(Line.Enemy);
}

/// <summary>The fight zone at the bot's own end.</summary>
public sealed class GetFirstYardZone : ZoneQuery
{
    protected override bool ClearsOnFailure => true;

    protected override YardZone? Pick() => Line[0];
}

/// <summary>The foremost zone that the bot's team owns.</summary>
public sealed class GetLastYardZone : ZoneQuery
{
    protected override YardZone? Pick() => Line.Foremost();
}

/// <summary>The foremost zone that the bot's team owns, or else the one at its own end.</summary>
public sealed class LookForLastTeamZone : ZoneQuery
{
    protected override YardZone? Pick() => Line.Foremost() ?? Line[0];
}

/// <summary>The zone halfway to another one, rounded towards it.</summary>
public sealed class GetZoneBetween : ZoneQuery
{
    readonly Shared<SceneObject?> _targetZone = new();

    protected override YardZone? Pick()
    {
        if (Line.Yard is not { } yard || _targetZone.Value is not { } target)
            return null;

        var there = yard.GetZoneIndexAtPosition(target.Position);
        var here = yard.GetZoneIndexAtPosition(SceneObject.Position);
        return yard.YardZones[(there + here + Math.Sign(there - here)) / 2];
    }
}

/// <summary>The zone with a number, counted from the first team's end.</summary>
public sealed class GetZoneAtIndex : ZoneQuery
{
    readonly Shared<int> _inIndex = new();
    [TreeValue] readonly bool _includeBaseZone = false;

    YardModeUtilities? Utilities => field ??= Scenes.Find<YardModeUtilities>();

    protected override YardZone? Pick() => Utilities?.IndexToYardZone(_inIndex.Value, _includeBaseZone);
}

/// <summary>The zone from which the bot's weapon just reaches another one.</summary>
public sealed class LookForZoneForWeaponRange : ZoneQuery
{
    readonly Shared<SceneObject?> _referenceZone = new();
    readonly Shared<bool> _forward = false;

    BotPlayerWeaponController Weapons => field ??= SceneObject.Need<BotPlayerWeaponController>();

    protected override YardZone? Pick()
    {
        if (Weapons.GetBotsWeaponSettingForCurrentWeapon() is not { } weapon)
            return null;

        if (_referenceZone.Value?.Get<YardZone>() is not { } reference)
        {
            Log.Error("No YardZone component found in _referenceZone object", _referenceZone.Value);
            return null;
        }

        var zone = Line.Yard?.GetVisibleZoneInDirection(reference, Line.Own, _forward.Value, (int)weapon.Range);
        if (zone is null)
            Log.Error($"No zone found for WeaponRange {weapon.Range}", SceneObject);
        return zone;
    }
}
