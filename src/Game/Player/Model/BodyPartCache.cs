using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Game.Player;

/// <summary>Finds the body parts of a fighter's current model, each only once. It lives as long as his team controller.</summary>
public sealed class BodyPartCache
{
    readonly SceneObject?[] _cache = new SceneObject?[Enum.GetValues<BodyPartType>().Length];
    readonly PlayerTeamController _playerTeam;

    public BodyPartCache(PlayerTeamController playerTeam)
    {
        _playerTeam = playerTeam;
        playerTeam.CharacterLoadedEvent += _ => OnChanged?.Invoke();
    }

    /// <summary>Another model was loaded: what was got from here is gone.</summary>
    public event Action? OnChanged;

    public SceneObject? Head => Get(BodyPartType.Head);

    public SceneObject? Chest => Get(BodyPartType.Chest);

    public SceneObject? Get(BodyPartType type) =>
        _cache[(int)type] is { IsDoomed: false } known ? known : _cache[(int)type] = Find(_playerTeam.SceneObject, type);
}
