namespace Zarvel.Game.Profile;

/// <summary>A participant: the local player, another person, a bot, or a rival in a ranking.</summary>
public sealed class User
{
    public const string DefaultCharacterId = "default";
    public const int MaxNameLength = 32;

    /// <summary>Every peer is sent the user, and at the match's end as one text, whose length is limited.</summary>
    public const int MaxIdLength = 128;

    /// <summary>Empty or none for a bot or a made-up rival.</summary>
    public string? Id;
    public EntityKey? PlayFabEntityKey;
    public string? UserName;
    public int AvatarId;
    public string? CharacterId = DefaultCharacterId;
    public int Fame;

    /// <summary>The two letters of this device's region, whoever the user is.</summary>
    public string CountryCode => Device.Region;

    public bool IsFakeUser() => string.IsNullOrEmpty(Id);

    /// <summary>As the name's text field takes it. What another machine sends would else clear a terminal, or forge a line of a log.</summary>
    public static bool IsName(string? text) => text is { Length: > 0 and <= MaxNameLength } && IsOneLine(text);

    public static bool IsOneLine(string text) => !text.Any(char.IsControl);

    /// <summary>A copy that is shown as another character, or as his own if none is given.</summary>
    public User ShownAs(string? characterId)
    {
        var copy = (User)MemberwiseClone();
        copy.CharacterId = characterId ?? CharacterId;
        return copy;
    }
}
