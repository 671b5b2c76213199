namespace Zarvel.Game.Menus;

/// <summary>Lets steps ask the starter on this object, by a name, for its next tutorial.</summary>
public sealed class TutorialStarterEventHandler : BusComponent
{
    public required string _identifier;

    [Subscribe]
    public void OnRunNext(TutorialStarterRunNextEvent e)
    {
        if (e.Identifier == _identifier)
            SceneObject.Need<TutorialStarter>().StartNext();
    }
}

/// <summary>As a tutorial's last step, chains the next one of the named starter.</summary>
public sealed class TutorialStarterStartNextEventStep : SetterStep
{
    public required string _identifier;

    protected override void Apply() => Post(new TutorialStarterRunNextEvent(_identifier));
}
