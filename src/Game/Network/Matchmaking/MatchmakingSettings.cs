/*
 * Carries one search request from a menu to the matchmaking scene. CreateInstance checks that the
 * data fits the type and keeps the request as the latest; the scene reads it through Instance and
 * calls the getter for its type. The request is not cleared on reading, so it stays until the next
 * one replaces it.
 */
namespace Zarvel.Game.Network;

/// <summary>The kind of match that is searched for.</summary>
public enum MatchmakingType { Queue, League, Tournament }

/// <summary>What the matchmaking scene is to look for; a menu makes one before it loads that scene.</summary>
public sealed class MatchmakingSettings
{
    public const string DefaultQueue = "4vs4";

    readonly object? _additionalMatchmakingData;

    MatchmakingSettings(MatchmakingType type, object? additionalData) =>
        (MatchmakingType, _additionalMatchmakingData) = (type, additionalData);

    /// <summary>The latest request; none before the first.</summary>
    public static MatchmakingSettings? Instance => App.Current.One<Latest>().Request;

    public MatchmakingType MatchmakingType { get; }

    public static MatchmakingSettings CreateInstance(MatchmakingType type, object? additionalData)
    {
        var required = type switch
        {
            MatchmakingType.Queue => typeof(string),
            MatchmakingType.League => typeof(SubLeagueIdentifier),
            MatchmakingType.Tournament => typeof(TournamentMetadata),
            _ => null,
        };
        // A null also fails here, since IsInstanceOfType is false for it. A League request with a
        // string throws, while a type outside the list passes unchecked.
        if (required is not null && !required.IsInstanceOfType(additionalData))
            throw new ArgumentException($"Invalid additionalData type, required: {required}, got: {additionalData?.GetType()})");

        return App.Current.One<Latest>().Request = new MatchmakingSettings(type, additionalData);
    }

    public string GetQueue() => _additionalMatchmakingData as string ?? "";

    /// <summary>
    /// The cast holds only for a League request, whose data CreateInstance has checked; the
    /// tournament getter likewise needs a Tournament request.
    /// </summary>
    public SubLeagueIdentifier GetSubLeagueIdentifier() => (SubLeagueIdentifier)_additionalMatchmakingData!;

    public TournamentMetadata GetTournamentMetadata() => (TournamentMetadata)_additionalMatchmakingData!;

    sealed class Latest
    {
        public MatchmakingSettings? Request { get; set; }
    }
}
