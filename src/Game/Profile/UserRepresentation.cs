namespace Zarvel.Game.Profile;

/// <summary>The person at this device, from the login until the app ends.</summary>
public sealed class UserRepresentation
{
    public const string PlayerNameKey = "PlayerNameKey";
    public const string PlayerAvatarKey = "PlayerAvatarKey";
    public const string PlayerCharacterKey = "PlayerCharacterKey";

    public event Action? OnUserSet;
    public event Action? OnUserUpdated;
    public event Action? OnNameUpdated;
    public event Action? OnFameUpdated;

    public static UserRepresentation Instance => App.Current.One<UserRepresentation>();

    /// <summary>None before the login: whoever may run that early asks <see cref="IsSet"/> first.</summary>
    public User User { get; private set; } = null!;
    public Stats Stats { get; private set; }

    /// <summary>The id under which this device keeps the player, whatever a backend calls him.</summary>
    public string LocalId { get; private set; } = "";
    public bool IsSet => User is not null;

    /// <summary>Takes the user of a login. Name, avatar and character always come from the device.</summary>
    public void SetUser(User user, Stats stats, string localId)
    {
        User = user;
        Stats = stats;
        user.UserName = Remembered(PlayerNameKey, User.MaxNameLength, "Nickname");
        user.AvatarId = Preferences.Get(PlayerAvatarKey, 0);
        user.CharacterId = Remembered(PlayerCharacterKey, User.MaxIdLength, User.DefaultCharacterId);
        user.Fame = stats.Fame;
        LocalId = localId;
        OnUserSet?.Invoke();
        OnUserUpdated?.Invoke();
    }

    public void UpdateName(string name)
    {
        User.UserName = name;
        Preferences.Set(PlayerNameKey, name);
        Post(new UserNameUpdatedEvent(name));
        OnNameUpdated?.Invoke();
        OnUserUpdated?.Invoke();
    }

    public void UpdateAvatar(int avatarId)
    {
        User.AvatarId = avatarId;
        Preferences.Set(PlayerAvatarKey, avatarId);
        Post(new UserAvatarUpdatedEvent(avatarId));
        OnUserUpdated?.Invoke();
    }

    public void UpdateSelectedCharacter(string characterId)
    {
        User.CharacterId = characterId;
        Preferences.Set(PlayerCharacterKey, characterId);
        Post(new UserCharacterSelectionUpdatedEvent(characterId));
        OnUserUpdated?.Invoke();
    }

    public void UpdateFame(int fame)
    {
        User.Fame = fame;
        Analytics.FameBalance(fame);
        OnFameUpdated?.Invoke();
    }

    public void UpdateStats(Stats stats) => Stats = stats;

    /// <summary>A text of the preferences, unless a server would refuse the player for it.</summary>
    public static string Remembered(string key, int maxLength, string otherwise) =>
        Preferences.Get(key, "") is { Length: > 0 } text && text.Length <= maxLength && User.IsOneLine(text) ? text : otherwise;

    /// <summary>Resets what the device remembers; the user in memory stays as he is until the next login.</summary>
    public static void ResetUserData()
    {
        Preferences.Set(PlayerNameKey, "Player");
        Preferences.Set(PlayerCharacterKey, User.DefaultCharacterId);
        Preferences.Set(PlayerAvatarKey, 0);
        Log.Info("ResetUserData");
    }
}
