namespace Zarvel.Game.Competition;

/// <summary>Names the next sub-league, in a colour that says whether it is within reach.</summary>
public sealed class UINextLeaguePanel : Component
{
    public required Label _leagueNameText;
    public required Widget _lock;
    public required UIImageListProgress _progress;
    public required Button _button;
    public Colour _normalColor = new(1, 235 / 255f, 4 / 255f, 1);
    public Colour _lockedColor = new(0.5f, 0.5f, 0.5f, 1);
    public Colour _advancingColor = new(0, 1, 0, 1);

    public event Action? OnNextLeagueClick;

    protected override void OnStarted() => _button.Clicked += () => OnNextLeagueClick?.Invoke();

    public void Set(string leagueName, int subLeagueIndex, bool isLocked, bool isAdvancing)
    {
        _leagueNameText.Text = leagueName;
        _leagueNameText.Colour = isLocked ? _lockedColor : isAdvancing ? _advancingColor : _normalColor;
        _progress.SetProgress(subLeagueIndex + 1);
        _progress.SetColor(_leagueNameText.Colour);
        _lock.Active = isLocked;
    }
}
