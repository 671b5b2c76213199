namespace Zarvel.Game.Network;

/// <summary>A character that a user can be shown as, with the path of its model's template.</summary>
public sealed record CharacterData
{
    public required string Id { get; init; }
    public required string ModelTemplate { get; init; }
}

/// <summary>The characters that stand for users outside a match.</summary>
public sealed record CharacterList
{
    public const string DefaultRed = "DefaultRed";
    public const string DefaultBlue = "DefaultBlue";

    public string DeafultRed { get; init; } = "";
    public string DeafultBlue { get; init; } = "";

    public IReadOnlyList<CharacterData> Characters
    {
        get;
        init => field = Unique(value);
    } = [];

    public IReadOnlyList<CharacterData> All => Characters;

    /// <summary>A user who never chose gets the first character; so does an unknown id, which is logged.</summary>
    public CharacterData? GetById(string? characterId)
    {
        if (Characters.Count == 0)
            return null;
        if (characterId is DefaultRed or DefaultBlue)
            return new CharacterData { Id = characterId, ModelTemplate = characterId == DefaultRed ? DeafultRed : DeafultBlue };
        if (Characters.FirstOrDefault(character => character.Id == characterId) is { } found)
            return found;

        if (characterId != User.DefaultCharacterId)
            Log.Error($"Character {characterId} not found. Returning first from list.");
        return Characters[0];
    }

    static IReadOnlyList<CharacterData> Unique(IReadOnlyList<CharacterData> characters)
    {
        var indexes = new Dictionary<string, int>();
        foreach (var (index, character) in characters.Index())
        {
            if (!indexes.TryAdd(character.Id, index))
                throw new InvalidDataException(
                    $"Character ids should be unique, but index {indexes[character.Id]} and {index} are the same.");
        }

        return characters;
    }
}
