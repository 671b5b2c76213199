namespace Zarvel.Game.Menus;

/// <summary>Switches objects off.</summary>
public sealed class HideSceneObjectTutorialStep : SetterStep
{
    public required Reference<SceneObject>[] _sceneObjectsToHide;

    protected override void Apply()
    {
        foreach (var thing in _sceneObjectsToHide)
            thing.From(this).Active = false;
    }
}

/// <summary>Switches objects on: all, or some of the hidden ones by chance. A retry switches them off again.</summary>
public sealed class ShowSceneObjectTutorialStep : SetterStep
{
    public required Reference<SceneObject>[] _sceneObjectsToShow;
    public bool SelecteRandomObject;
    public int ObjectCount;

    IEnumerable<SceneObject> Things => _sceneObjectsToShow.Select(thing => thing.From(this));

    public override void ResetStep()
    {
        base.ResetStep();
        foreach (var thing in Things)
            thing.Active = false;
    }

    protected override void Apply()
    {
        List<SceneObject> hidden = [.. Things.Where(thing => !thing.Active)];
        if (SelecteRandomObject)
            hidden.Shuffle();
        foreach (var thing in SelecteRandomObject ? hidden.Take(ObjectCount) : hidden)
            thing.Active = true;
    }
}

/// <summary>Calls what the data lists.</summary>
public sealed class TutorialTriggerEventsStep : SetterStep
{
    public SceneCall[] _event = [];

    protected override void Apply()
    {
        foreach (var call in _event)
            call.From(this)();
    }

    /// <summary>A public method without parameters, of a component on a named object.</summary>
    public sealed record SceneCall(Reference<SceneObject> Target, string Method) : IReference
    {
        public Action From(Component asker)
        {
            var target = Target.From(asker);
            return target.Components
                .Select(component => component.GetType().GetMethod(Method, Type.EmptyTypes)?.CreateDelegate<Action>(component))
                .FirstOrDefault(call => call is not null)
                ?? throw new InvalidOperationException($"{asker} calls {Method}(), but no component of '{target.Name}' has it.");
        }

        object IReference.From(Component asker) => From(asker);
    }
}

/// <summary>Waits in real time, and is the time limit of the other steps on its object.</summary>
public sealed class WaitTutorialStep : PollStep
{
    public required float WaitTime;

    public float Timer { get; private set; }

    public override void ResetStep()
    {
        base.ResetStep();
        Timer = 0;
    }

    protected override void DoStep() => Timer = 0;

    protected override bool IsMet() => (Timer += Time.RealDelta) >= WaitTime;

    protected override void DoPassStep()
    {
        foreach (var beside in SceneObject.GetAll<TutorialStep>().Where(step => step is not WaitTutorialStep))
            beside.PassStep();
        Timer = 0;
    }
}

/// <summary>Waits until an object is shown, or until it is not.</summary>
public sealed class TutorialWaitForSceneObjectActiveStep : PollStep
{
    public required Reference<SceneObject> _target;
    public bool _invert;

    protected override void DoStep() => Poll();

    protected override bool IsMet() => _target.From(this).ActiveInScene != _invert;
}

/// <summary>Waits until a scene is loaded.</summary>
public sealed class TutorialWaitForSceneActiveStep : PollStep
{
    public required string _sceneName;

    protected override bool IsMet()
    {
        var loaded = Scenes.IsLoaded(_sceneName);
        if (loaded)
            Log.Info("Scene is Loaded");
        return loaded;
    }
}

/// <summary>Sends an analytics event.</summary>
public sealed class AnalyticsEventTutorialStep : SetterStep
{
    public required string _eventName;

    protected override void Apply() => Analytics.Event(_eventName);
}

/// <summary>Reports how far the player has come in a tutorial.</summary>
public sealed class AnalyticsTutorialStep : SetterStep
{
    public string _tutorialName = "";
    public int _step = 1;

    protected override void Apply()
    {
        if (_tutorialName == "")
            Log.Info("Tutorial name not set!");
        else
            Analytics.Tutorial(_tutorialName, _step);
    }
}

/// <summary>Marks a component that a tutorial means to switch off. It does nothing by itself.</summary>
public sealed class DisableComponentTutorialStep : Component;
