namespace Zarvel.Game.Match;

/// <summary>Puts the winners and the losers of the last match on their places.</summary>
public sealed class SummaryPositionManager : BusComponent
{
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] MatchData _matchData = null!;

    public List<SummaryPosition> WinnersPositions { get; private set; } = [];

    public List<SummaryPosition> LoosersPositions { get; private set; } = [];

    [Subscribe]
    public void OnMatchDataLoaded(SummarryMatchDataLoadedEvent e) => UpdatePositions();

    /// <summary>When no team won, the local one gets the winners' places.</summary>
    public void UpdatePositions()
    {
        var blue = _matchData.GetUserData(_userRepresentation.User.Id).TeamId == 2 ? 2 : 1;
        var red = 3 - blue;
        var redWon = _matchData.WinnerTeamId == red;
        Fill(redWon ? LoosersPositions : WinnersPositions, blue, localTeam: true);
        Fill(redWon ? WinnersPositions : LoosersPositions, red, localTeam: false);
        Post(new SummaryPositionsUpdatedEvent());
    }

    public void ActivateView(bool winnersStatus, bool looserStatus)
    {
        WinnersPositions.ForEach(position => position.SetContentStatus(winnersStatus));
        LoosersPositions.ForEach(position => position.SetContentStatus(looserStatus));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var positions = Scenes.FindAll<SummaryPosition>().OrderBy(position => position.Index).ToList();
        positions.ForEach(position => position.SceneObject.Active = false);
        WinnersPositions = positions.FindAll(position => position.WinnersPosition);
        LoosersPositions = positions.FindAll(position => !position.WinnersPosition);
    }

    void Fill(List<SummaryPosition> places, int teamId, bool localTeam)
    {
        foreach (var (place, entry) in places.Zip(_matchData.MatchUserData.Where(entry => entry.TeamId == teamId)))
        {
            place.OnLocalTeam = localTeam;
            place.SceneObject.Active = true;
            place.SetData(entry);
        }
    }
}
