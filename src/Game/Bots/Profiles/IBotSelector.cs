namespace Zarvel.Game.Bots;

/// <summary>Chooses the profiles that a match's bots play under.</summary>
public interface IBotSelector
{
    List<User> SelectProfilesForGame(int profilesCount);

    /// <summary>The ids that the next selection should do without, if there are any.</summary>
    List<string>? GetBlockedProfiles();

    /// <summary>Keeps these out of the next selection.</summary>
    void BlockProfiles(User[] users);
}
