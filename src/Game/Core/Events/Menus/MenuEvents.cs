namespace Zarvel.Game.Core;

/// <summary>Request from the tournament list to play a tournament match.</summary>
public readonly record struct PlayTournamentRequest;

/// <summary>A UI screen (activity) finished.</summary>
public readonly record struct ActivityEnd(ActivityIdentity Activity);

/// <summary>A UI screen (activity) started.</summary>
public readonly record struct ActivityStart(ActivityIdentity Activity);

/// <summary>Return to the league view in the main menu.</summary>
public readonly record struct BackToLeagueViewEvent;

public readonly record struct CharacterPreviewSceneLoadedEvent(PlayerPreviewRequest PlayerPreviewRequest);

public readonly record struct HeroSelectionClosedEvent;

public readonly record struct LoadingScreenHideEvent;

/// <summary>The mission list screen closed.</summary>
public readonly record struct MissionListActivityEndEvent;

/// <summary>The mission list screen opened.</summary>
public readonly record struct MissionListActivityStartEvent;

/// <summary>Mission rewards were given.</summary>
public readonly record struct OnRewardClaimedEvent;

/// <summary>Show a hero in a skin in the hero details view.</summary>
public readonly record struct PreviewHeroSkinEvent(string HeroId, string? SkinId);

/// <summary>The league elimination display was hidden in the main menu.</summary>
public readonly record struct TotemEliminationHide;

/// <summary>The league elimination display was shown in the main menu.</summary>
public readonly record struct TotemEliminationShown;
