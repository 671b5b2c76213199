using System.Text.Json;

namespace Zarvel.Content;

/// <summary>What is said and asked in the onboarding yard.</summary>
sealed record YardScript
{
    public const string Key = TutorialIds.OnBoardingTutorial;

    public required float HelpAfterSeconds { get; init; }
    public required float TargetLife { get; init; }

    /// <summary>The line under a station's praise, unless it has its own.</summary>
    public required string GoOn { get; init; }

    public required IReadOnlyDictionary<string, string> ShootingNotes { get; init; }
    public required YardSegment[] Segments { get; init; }
}

/// <summary>One station: steps that prepare it, its hints, its praise, and steps that follow.</summary>
sealed record YardSegment
{
    /// <summary>The station's name in rooms/onboarding.json.</summary>
    public required string Segment { get; init; }

    public JsonElement[] Before { get; init; } = [];
    public required YardHint[] Hints { get; init; }
    public required string Passed { get; init; }
    public string? GoOn { get; init; }
    public JsonElement[] After { get; init; } = [];
}

/// <summary>One thing to do, in words for each control scheme. Its card is shown while its steps run.</summary>
sealed record YardHint
{
    public enum Notes { None, FullAuto, SingleFire }

    public required string Title { get; init; }

    /// <summary><c>{Slide}</c> stands for that action's key.</summary>
    public required string Physical { get; init; }

    public required string Buttonless { get; init; }

    /// <summary>Where the on-screen buttons make a difference.</summary>
    public string? Classic { get; init; }

    public required string Help { get; init; }
    public Notes ShootingNotes { get; init; }
    public required JsonElement[] Steps { get; init; }

    public string WordsFor(NavigationType scheme) => scheme switch
    {
        NavigationType.Physical => Physical,
        NavigationType.Classic => Classic ?? Buttonless,
        _ => Buttonless,
    };
}
