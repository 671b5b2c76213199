namespace Zarvel.Game.Bots;

/// <summary>Draws the bots from the rivals kept on this device, and avoids those of the match before.</summary>
public sealed class LocalBotProfileSelector(
    LocalBotProfileManager profileManager, FakeUserGenerator fakeUserGenerator, UserRepresentation player) : IBotSelector
{
    public const string LastProfilesSelected = "LastProfilesSelected";

    /// <summary>When the fresh rivals do not suffice, those of the match before step in, and then made-up users.</summary>
    public List<User> SelectProfilesForGame(int profilesCount)
    {
        var fresh = Shuffled(profileManager.GetProfilesWithout(GetBlockedProfiles()));
        var others = Shuffled(profileManager.GetProfilesWithout(null).ExceptBy(fresh.Select(user => user.Id), user => user.Id));
        List<User> chosen = [.. DifferentFacesFirst(fresh).Concat(others).Take(profilesCount)];
        if (chosen.Count < profilesCount)
            chosen.AddRange(fakeUserGenerator.GenerateFakeUsers(profilesCount - chosen.Count, chosen.Select(user => user.UserName ?? "")));
        return chosen;
    }

    public List<string>? GetBlockedProfiles() =>
        Preferences.GetJson<BlockeProfiles>(LastProfilesSelected) is { Users: [_, ..] users }
            ? [.. users.Select(user => user?.Id).OfType<string>()]
            : null;

    public void BlockProfiles(User[] users) => Preferences.Set(LastProfilesSelected, Json.Write(new BlockeProfiles { Users = users }));

    /// <summary>The HUD tells the fighters apart by their pictures alone.</summary>
    IEnumerable<User> DifferentFacesFirst(List<User> users)
    {
        List<User> faces = [.. users.Where(user => user.AvatarId != player.User.AvatarId).DistinctBy(user => user.AvatarId)];
        return faces.Concat(users.Except(faces));
    }

    static List<User> Shuffled(IEnumerable<User> users)
    {
        List<User> copy = [.. users];
        App.Current.Random.Shuffle(copy);
        return copy;
    }

    sealed class BlockeProfiles
    {
        public User[]? Users;
    }
}
