namespace Zarvel.Game.Hud;

/// <summary>The scores of a domination round, the score that wins it, and its clock if it has one.</summary>
public sealed class UIDominationScorePanel : BusComponent
{
    public required DominationSettingsSO _settings;
    public required Label _score1Label, _score2Label, _timeLabel, _maxPoints;

    [Subscribe]
    public void OnDominationScoreUpdated(TeamScoreUpdatedEvent e)
    {
        _score1Label.Set(e.Team1Score);
        _score2Label.Set(e.Team2Score);
    }

    [Subscribe]
    public void OnDominationTimeUpdated(RoundTimerUpdatedEvent e)
    {
        _timeLabel.Active = true;
        _timeLabel.Set($"{TimeSpan.FromSeconds(Maths.CeilToInt(e.TimeLeft)):mm\\:ss}");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _maxPoints.Set(_settings.MaxScore);
    }
}
