namespace Zarvel.Game.Bots;

/// <summary>Chooses the profiles that a match's bots play under.</summary>
public interface IBotSelector
{
    List<User> SelectProfilesForGame(int profilesCount);

    /// <summary>Keeps these out of the next selection.</summary>
    void BlockProfiles(User[] users);
}
