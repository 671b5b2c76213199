namespace Zarvel.Game.Bots;

/// <summary>Makes users that look like players: a nickname, an id from it, and a picture and a character by chance.</summary>
public sealed class FakeUserGenerator(FakeUserGenerator.Nicknames nicknames)
{
    [Inject] CharacterList? _characterList = null;
    [Inject] AvatarListSO? _avatarListSo = null;
    [Inject] ProfileNamesSO? _profileNames = null;

    /// <summary>The built-in nicknames.</summary>
    public IReadOnlyList<string> Names => nicknames.Names;

    public User GenerateFakeUser() => GenerateFakeUser(App.Current.Random.Pick(Names));

    public User GenerateFakeUser(string name) => new()
    {
        Id = "Bot_" + name,
        UserName = name,
        AvatarId = _avatarListSo?.GetRandomAvatarId() ?? 0,
        CharacterId = GetRandomCharacterModel(),
    };

    /// <summary>Up to that many users with profile names.</summary>
    public List<User> GenerateFakeUsers(int count, IEnumerable<string>? namesToOmit) =>
        GenerateFakeUsers(count, _profileNames?.Names ?? [], namesToOmit);

    /// <summary>Up to that many users, each of another name.</summary>
    public List<User> GenerateFakeUsers(int count, IEnumerable<string> namesToGenerateFrom, IEnumerable<string>? namesToOmit)
    {
        List<string> names = [.. namesToGenerateFrom.Except(namesToOmit ?? [])];
        App.Current.Random.Shuffle(names);
        return [.. names.Take(count).Select(GenerateFakeUser)];
    }

    public string GetRandomCharacterModel() =>
        _characterList is { Characters: [_, ..] characters } ? App.Current.Random.Pick(characters).Id : User.DefaultCharacterId;

    public sealed record Nicknames(string[] Names);
}
