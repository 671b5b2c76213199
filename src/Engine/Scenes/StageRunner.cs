namespace Zarvel.Engine;

/// <summary>
/// Steps every live component of one class in a stage of its own. The class asks <see cref="App.One{T}"/> for its runner.
/// </summary>
abstract class StageRunner<T> where T : Component
{
    readonly List<T> _due = [];
    readonly Action<T> _step;

    protected StageRunner(Stage stage, Action<T> step)
    {
        _step = step;
        App.Current.On(stage, Run);
    }

    void Run()
    {
        // A step may switch components on and off, so it must not walk the live list itself.
        _due.AddRange(Scenes.Live<T>());
        foreach (var component in _due)
        {
            try
            {
                if (component.IsLive)
                    _step(component);
            }
            catch (Exception error)
            {
                Log.Exception(error, component);
            }
        }
        _due.Clear();
    }
}
