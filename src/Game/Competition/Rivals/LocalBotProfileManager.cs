namespace Zarvel.Game.Competition;

/// <summary>The simulated players of this device: made up once, then the same people at every start.</summary>
public sealed class LocalBotProfileManager(
    ProfileNamesSO profileNames,
    LocalDataStatisticsUpdater statistics,
    FakeUserGenerator fakeUserGenerator,
    LeagueSimulationSettings settings)
{
    public const string SaveKey = "botsProfiles";
    const string IdPrefix = "Bot_";

    List<User>? _botProfiles;

    public IReadOnlyList<User> BotProfiles => _botProfiles ?? LoadProfiles();

    /// <summary>The saved profiles, or none when nothing usable is saved.</summary>
    public static List<User>? GetUserProfiles() => SavesManager.TryLoadJson<LocalUserProfilesId>(SaveKey)?.Profiles;

    public IReadOnlyList<User> LoadProfiles() => GetUserProfiles() is [_, ..] saved ? _botProfiles = saved : GenerateProfiles();

    public IReadOnlyList<User> GenerateProfiles()
    {
        var seats = settings.LeagueSettings.Sum(league => league.SubLeagues.Sum(table => table.MembersCount));
        var named = fakeUserGenerator.GenerateFakeUsers(seats, profileNames.Names, []);

        // Some of the preferred names stay free for tournament opponents. A name used twice would be one id in two tables.
        _botProfiles = [.. named.Skip(settings.PlayersInElimination)];
        var usedNames = named.ConvertAll(user => user.UserName!);
        _botProfiles.AddRange(fakeUserGenerator.GenerateFakeUsers(seats - _botProfiles.Count, fakeUserGenerator.Names, usedNames));

        // Everybody starts at zero, except a rival whose statistics have outlived a lost profile file.
        foreach (var profile in _botProfiles)
            statistics.UpdateStats(profile.Id!, statistics.GetStats(profile.Id), combineExisitng: false);
        statistics.SaveStats();
        SaveLocalProfiles();
        return _botProfiles;
    }

    public void SaveLocalProfiles() =>
        SavesManager.SaveJson(new LocalUserProfilesId { Profiles = [.. BotProfiles] }, SaveKey, indented: true);

    public User? GetUserProfile(string? userId) => BotProfiles.FirstOrDefault(profile => profile.Id == userId);

    /// <summary>A rival whose profile was lost, made again from the name in his id; none when the id is no rival's.</summary>
    public User? StandIn(string? userId) =>
        userId?.StartsWith(IdPrefix, StringComparison.Ordinal) == true
            ? fakeUserGenerator.GenerateFakeUser(userId[IdPrefix.Length..])
            : null;

    /// <summary>A new list, which the caller may change.</summary>
    public List<User> GetProfilesWithout(IEnumerable<string>? lasProfilesSelected) =>
        [.. BotProfiles.Where(profile => lasProfilesSelected?.Contains(profile.Id) != true)];

    /// <summary>Further users named "Marlow2", "Marlow3" and so on after the given ones. They are not kept.</summary>
    public List<User> GenerateProfilesFromExisting(int profilesCount, IReadOnlyList<User> profiles)
    {
        var users = new List<User>();
        while (users.Count < profilesCount)
        {
            var name = profiles[App.Current.Random.Range(0, profiles.Count)].UserName!;
            var namesakes = users.Count(user => user.UserName!.Contains(name));
            users.Add(fakeUserGenerator.GenerateFakeUser($"{name}{namesakes + 2}"));
        }

        return users;
    }
}

/// <summary>The profiles as they are saved.</summary>
public sealed class LocalUserProfilesId
{
    public List<User> Profiles = [];
}
