namespace Zarvel.Game.Competition;

/// <summary>Explains, once, what a match for an advert does. It can be left or answered only after there was time to read it.</summary>
public sealed class TournamentImproveWorstAdActivity : Component, IActivityBackEvents
{
    public const string Path = "UI/Activities/TournamentAdImproveWorstRulesActivity";

    const float LockedSeconds = 2;

    public required Button _addButton;

    [Inject] Activity _activity = null!;

    protected override void OnCreated() => _addButton.Interactable = false;

    protected override void OnStarted() => this.RunAfter(LockedSeconds, () => _addButton.Interactable = true);

    public void AddWathAdListener(Action callback) => _addButton.Clicked += callback;

    public void OnBack()
    {
        if (_addButton.Interactable)
            _activity.Finish();
    }
}
