namespace Zarvel.Game.Hud;

/// <summary>After a domination game: who has won, and a button that starts it afresh.</summary>
public sealed class UIDominationEndPanel : BusComponent
{
    public required Label _score1Label, _score2Label, _winnerLabel;
    public required Widget _content;
    public required Button _restartButton;

    [Subscribe]
    public void OnDominationEnded(DominationEndedEvent e)
    {
        var (blue, red) = LocalSide.Sort(e.Team1Score, e.Team2Score);
        _score1Label.Set(blue);
        _score2Label.Set(red);
        _winnerLabel.Text = (blue > red ? "BLUE" : "RED") + " TEAM WON";

        // Who only watches has no say in it.
        _restartButton.Active = LocalSide.Player is not null;
        _content.Active = true;
    }

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => _content.Active = false;

    public static void OnRestartButton() => Post(new RequestRestartGameEvent());

    protected override void OnCreated()
    {
        base.OnCreated();
        _content.Active = false;
        _restartButton.Clicked += OnRestartButton;
    }
}
