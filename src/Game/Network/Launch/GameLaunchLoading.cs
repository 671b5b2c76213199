namespace Zarvel.Game.Network;

/// <summary>What <see cref="GameLaunchLoading"/> runs; whoever loads that scene binds one for it.</summary>
public delegate void GameLaunchTask(GameLauncher launcher);

/// <summary>The transit scene that frees memory before a match is launched.</summary>
public sealed class GameLaunchLoading : TransitScene
{
    [Inject] GameLauncher _gameLauncher = null!;
    [Inject] GameLaunchTask? _gameLaunchTask = null;

    protected override void Leave()
    {
        if (_gameLaunchTask is not null)
        {
            _gameLaunchTask(_gameLauncher);
            return;
        }

        Log.Error("GameLaunchTask should be provided!", this);
        Scenes.Load(ScenePaths.Client);
    }
}
