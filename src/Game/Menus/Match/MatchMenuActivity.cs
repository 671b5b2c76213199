namespace Zarvel.Game.Menus;

/// <summary>The menu of a running match: the keys, and the ways out. A match that nobody else plays in stands still meanwhile.</summary>
public sealed class MatchMenuActivity : BusComponent, IFrameStep
{
    public const string Path = "UI/Activities/MatchMenuActivity";
    public const string LeaveKey = "L";
    public const string QuitKey = "X";

    public required Button _resumeButton;
    public required Button _mouseSpeedButton;
    public required Button _leaveButton;
    public required Button _quitButton;
    public required Widget _pausedNotice;
    public required Widget _goesOnNotice;
    public required string _leaveTitle, _leaveText, _quitTrainingText, _stay, _leave;

    [Inject] Activity _activity = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;

    bool IsOpen => _activity.State != ActivityState.Finished;

    /// <summary>Until somebody has left the training yard or finished it, the program starts in it.</summary>
    bool NextStartLeadsHere => Scenes.Find<TutorialYardModeManager>() is not null
        && !_firstTimeUserExperience.WasTutorialShown(TutorialIds.OnBoardingTutorial);

    protected override void OnCreated()
    {
        base.OnCreated();
        _activity.OnFinish += Unpause;
        _resumeButton.Clicked += _activity.Finish;
        _mouseSpeedButton.Clicked += () => _activityManager.Create(NavigationController.SensitivityScreen);
        _quitButton.Clicked += () =>
            ConfirmationActivity.AskToQuit(_activityManager, NextStartLeadsHere ? _quitTrainingText : _leaveText);
        _leaveButton.Clicked += () => _activityManager.Create<ConfirmationActivity>(ConfirmationActivity.Path)
            .Set(_leaveTitle, _leaveText, _stay, null, _leave, Leave, allowBack: true, null);
    }

    protected override void OnDestroyed()
    {
        if (IsOpen)
            Unpause();
        base.OnDestroyed();
    }

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => _activity.Finish();

    public void FrameStep()
    {
        if (!IsOpen)
            return;

        // Asked anew in every frame: a guest may join, or the last one go.
        var alone = NetworkManager.IsServer && NetworkManager.Connections.Count == 1;
        (_pausedNotice.Active, _goesOnNotice.Active) = (alone, !alone);
        if (alone)
            TimeManager.Pause(Path);
        else
            Unpause();

        if (Controls.Pressed(LeaveKey))
            _leaveButton.Click();
        else if (Controls.Pressed(QuitKey))
            _quitButton.Click();
    }

    void Leave()
    {
        // The match may have ended behind the question, and is then on its way to the summary.
        if (!IsOpen)
            return;

        // Who has left the training yard goes back by the menu alone: found there at each start, he would think that all was lost.
        if (NextStartLeadsHere)
            _firstTimeUserExperience.SetTutorialShown(TutorialIds.OnBoardingTutorial, true);

        _activity.Finish();
        Scenes.Find<ClientGameEndSequence>()?.InstantGoToClientScene();
    }

    static void Unpause() => TimeManager.Unpause(Path);
}
