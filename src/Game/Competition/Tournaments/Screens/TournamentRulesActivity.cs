namespace Zarvel.Game.Competition;

/// <summary>A page that explains tournaments; its button waits a moment, so that a stray click does not skip it.</summary>
public sealed class TournamentRulesActivity : Component
{
    public const string Path = "UI/Activities/TournamentRulesActivity";
    public const string PrizesPath = "UI/Activities/TournamentHotPrizesActivity";

    const float LockedSeconds = 1;

    public required Button _okButton;

    [Inject] Activity _activity = null!;

    protected override void OnCreated() => _okButton.Interactable = false;

    protected override void OnStarted()
    {
        _okButton.Clicked += _activity.Finish;
        this.RunAfter(LockedSeconds, () => _okButton.Interactable = true);
    }
}
