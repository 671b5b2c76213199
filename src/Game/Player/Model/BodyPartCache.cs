using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Game.Player;

/// <summary>Finds the body parts of a fighter's current model, each only once.</summary>
public sealed class BodyPartCache
{
    readonly SceneObject?[] _cache = new SceneObject?[Enum.GetValues<BodyPartType>().Length];
    readonly SceneObject _fighter;

    public BodyPartCache(PlayerTeamController playerTeam)
    {
        _fighter = playerTeam.SceneObject;
        playerTeam.CharacterLoadedEvent += OnCharacterLoaded;
    }

    /// <summary>Another model was loaded: what was got from here is gone.</summary>
    public event Action? OnChanged;

    public SceneObject? Head => Get(BodyPartType.Head);

    public SceneObject? Chest => Get(BodyPartType.Chest);

    public SceneObject? Get(BodyPartType type) => _cache[(int)type] ??= Find(_fighter, type);

    void OnCharacterLoaded(PlayerModelContainer container)
    {
        Array.Clear(_cache);
        OnChanged?.Invoke();
    }
}
