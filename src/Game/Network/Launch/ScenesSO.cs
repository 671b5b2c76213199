namespace Zarvel.Game.Network;

/// <summary>An arena, its summary scene, and the side that the local player takes there.</summary>
public readonly record struct ScenesInfo(string Gameplay, string Summary, int Team);

/// <summary>The scenes in which one kind of tournament is played.</summary>
public readonly record struct TournamentScenesInfo(TournamentType TournamentType, ScenesInfo ScenesInfo);

/// <summary>Every pair of scenes that a match can use, and which match gets which.</summary>
public sealed record ScenesSO
{
    public ScenesInfo Default { get; init; }
    public ScenesInfo Online { get; init; }

    /// <summary>Loaded when a host or client stops.</summary>
    public string DefaultOffline { get; init; } = "";

    public string Onboarding { get; init; } = "";
    public string OnboardingFakeGameplay { get; init; } = "";
    public int OnboardingFakeGameplayPlayerTeam { get; init; } = 1;

    /// <summary>The arenas of the first league matches, in order.</summary>
    public IReadOnlyList<ScenesInfo> PredefinedLeagueScenes { get; init; } = [];

    /// <summary>The arenas after those, in a rotation that counts from the very first match.</summary>
    public IReadOnlyList<ScenesInfo> RepeatingLeagueScenes { get; init; } = [];

    public IReadOnlyList<TournamentScenesInfo> Tournaments { get; init; } = [];

    /// <summary>The arena of a league match; false, with the default one, when the lists have none for it.</summary>
    public bool Get(int matchNumber, out ScenesInfo scenesInfo)
    {
        var list = matchNumber < PredefinedLeagueScenes.Count ? PredefinedLeagueScenes : RepeatingLeagueScenes;
        var found = matchNumber >= 0 && list.Count > 0;
        scenesInfo = found ? list[matchNumber % list.Count] : Default;
        return found;
    }

    public bool Get(TournamentType tournamentType, out ScenesInfo scenesInfo)
    {
        foreach (var entry in Tournaments)
        {
            scenesInfo = entry.ScenesInfo;
            if (entry.TournamentType == tournamentType)
                return true;
        }

        scenesInfo = Default;
        return false;
    }
}
