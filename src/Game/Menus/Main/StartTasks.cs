namespace Zarvel.Game.Menus;

/// <summary>Opens a screen, or none, and lasts until that is closed.</summary>
public sealed class ActivityTask(Func<Activity?> showActivity) : TaskBehaviour
{
    Activity? _activity;

    public override void Begin() => _activity = showActivity();

    public override TaskState Tick() =>
        _activity.Exists() && _activity.State != ActivityState.Finished ? TaskState.Running : TaskState.Success;
}

/// <summary>Holds a task back that would come between the player and what he clicks.</summary>
public sealed class TaskBetweenClicks(MenuUse menuUse, ITaskBehaviour task) : ITaskBehaviour
{
    bool _begun;

    public void Begin()
    {
    }

    public TaskState Tick()
    {
        if (!_begun && menuUse.IsGoingOn)
            return TaskState.Running;

        if (!_begun)
            task.Begin();
        _begun = true;
        return task.Tick();
    }

    public void End() => task.End();
}

/// <summary>Keeps stray taps from the menu for some frames.</summary>
public sealed class WaitForFramesTask(InputMultiDisable inputMultiDisable, int frames) : TaskBehaviour
{
    public const string WaitForFramesTaskName = "WaitForFramesTask";

    int _framesLeft;

    public override void Begin()
    {
        _framesLeft = frames;
        inputMultiDisable.Disable(WaitForFramesTaskName);
    }

    public override TaskState Tick()
    {
        if (_framesLeft-- >= 1)
            return TaskState.Running;

        inputMultiDisable.Enable(WaitForFramesTaskName);
        return TaskState.Success;
    }
}

/// <summary>Lasts until the room behind the menu is there.</summary>
public sealed class WaitForCharacterPreviewScene(Context diContainer) : TaskBehaviour
{
    CharacterPreviewScene _characterPreviewScene = null!;

    public override void Begin() => _characterPreviewScene = diContainer.Get<CharacterPreviewScene>();

    public override TaskState Tick() => string.IsNullOrEmpty(_characterPreviewScene.LoadedScene) ? TaskState.Running : TaskState.Success;
}

/// <summary>Starts the next menu tutorial that is due, and lasts while that runs.</summary>
public sealed class TutorialStarterTask(TutorialStarter tutorialStarter) : TaskBehaviour
{
    public override void Begin() => tutorialStarter.StartNext();

    public override TaskState Tick() => tutorialStarter.IsRunning ? TaskState.Running : TaskState.Success;
}
