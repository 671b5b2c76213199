namespace Zarvel.Game.Hud;

/// <summary>One team's row of the round board.</summary>
public sealed class UITeamRound : Component
{
    public required Template<UITeamRoundItem> _itemTemplate;
    public required Widget _parent;
    public required Label _roundsWon;
    readonly List<UITeamRoundItem> _rounds = [];

    public void InitRounds(int roundCount, bool topPanel)
    {
        for (var round = 1; round <= roundCount; round++)
        {
            _rounds.Add(_itemTemplate.Create(_parent.SceneObject));
            _rounds[^1].Init(round, topPanel);
        }
    }

    public void ResetData() => _rounds.ForEach(round => round.SetWinner(false));

    /// <summary>Rounds count from 1; those of an overtime have no place on the board.</summary>
    public void UpdateRoundWinner(int roundNumber, bool won) => _rounds.ElementAtOrDefault(roundNumber - 1)?.SetWinner(won);

    public void UpdateWins(int wonRounds) => _roundsWon.Set(wonRounds);
}
