namespace Zarvel.Game.Hud;

/// <summary>One round of one team on the round board.</summary>
public sealed class UITeamRoundItem : Component
{
    public required Label _roundNumber;
    public required Panel _skullImage;

    public void Init(int roundNumber, bool topPanel)
    {
        SetWinner(false);
        _roundNumber.Set(roundNumber);
        _roundNumber.Active = topPanel;
    }

    public void SetWinner(bool won) => _skullImage.Active = won;
}
