namespace Zarvel.Game.Menus;

/// <summary>Plays the league display's pending animation, with the menu out of the way meanwhile.</summary>
public sealed class TryToShowLeagueTask : TaskBehaviour
{
    LeagueDisplayManager? _leagueDisplay;

    public override TaskState Tick()
    {
        _leagueDisplay ??= Scenes.Find<LeagueDisplayManager>();
        if (_leagueDisplay is not { Init: true, Ready: true })
            return TaskState.Running;

        if (!_leagueDisplay.IsAnimationAvailable)
        {
            Post(new TotemEliminationShown());
            return TaskState.Success;
        }

        _leagueDisplay.TryToShow();
        Post(new TotemEliminationHide());
        return TaskState.Running;
    }
}
