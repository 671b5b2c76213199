namespace Zarvel.Engine;

/// <summary>The parts of a frame, in the order in which they run. Modules join one with <see cref="App.On"/>.</summary>
public enum Stage
{
    SceneChanges,
    Input,
    NetworkIn,
    Tasks,
    Starts,

    /// <summary>Once for every fixed step that is due, so perhaps not at all: first the components, then the modules.</summary>
    Physics,
    Steps,
    Trees,
    Routines,
    Tweens,
    Agents,
    Poses,
    LateSteps,
    Cameras,
    Layout,
    FrameEnd,
    NetworkOut,
    Destruction,
}
