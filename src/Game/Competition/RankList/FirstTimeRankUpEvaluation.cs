namespace Zarvel.Game.Competition;

/// <summary>Switches on the rank list's explanations once the player has seen himself climb.</summary>
public sealed class FirstTimeRankUpEvaluation : Component
{
    public required SceneObject _TutorialStarter;
    public required SceneObject _tutorialUI;

    [Inject] UserRankHistoryDataProvider _data = null!;

    protected override void OnCreated()
    {
        _data.OnChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => _data.OnChanged -= Refresh;

    void Refresh() => _tutorialUI.Active = _TutorialStarter.Active = _data.Data.FistTimeRankUp;
}
