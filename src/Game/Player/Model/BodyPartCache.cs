using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Game.Player;

/// <summary>Finds the body parts of a fighter's current model, each only once.</summary>
public sealed class BodyPartCache(PlayerTeamController playerTeam) : IInitialize, IDisposable
{
    readonly SceneObject?[] _cache = new SceneObject?[Enum.GetValues<BodyPartType>().Length];

    /// <summary>Another model was loaded: what was got from here is gone.</summary>
    public event Action? OnChanged;

    public SceneObject? Head => Get(BodyPartType.Head);

    public SceneObject? Chest => Get(BodyPartType.Chest);

    public SceneObject? Get(BodyPartType type) => _cache[(int)type] ??= Find(playerTeam.SceneObject, type);

    public void Initialize() => playerTeam.CharacterLoadedEvent += OnCharacterLoaded;

    public void Dispose() => playerTeam.CharacterLoadedEvent -= OnCharacterLoaded;

    void OnCharacterLoaded(PlayerModelContainer container)
    {
        Array.Clear(_cache);
        OnChanged?.Invoke();
    }
}
