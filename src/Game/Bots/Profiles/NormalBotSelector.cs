namespace Zarvel.Game.Bots;

/// <summary>Makes up new users for every match and remembers nothing.</summary>
public sealed class NormalBotSelector(FakeUserGenerator fakeUserGenerator) : IBotSelector
{
    public List<User> SelectProfilesForGame(int profilesCount) => fakeUserGenerator.GenerateFakeUsers(profilesCount, null);

    public List<string>? GetBlockedProfiles() => null;

    public void BlockProfiles(User[] users) { }
}
