namespace Zarvel.Game.Competition;

/// <summary>The details of a league row.</summary>
public sealed class UIPlayerRankingDetails : UIRankingDetails
{
    public required UIImageListProgress _progress;
    public required Picture _flagImage;

    [Inject] CountryFlagProvider _countryFlagProvider = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        Pulses(_leagueNameText.Colour, _progress.SetColor);
    }

    public void Set(League league, PlayerRankingData playerRankingData, int subLeagueIndex, bool myPlayer)
    {
        SetRow(playerRankingData, Names.Get(league.LeagueType), myPlayer);
        _countdownTimer.SetEndTime(league.EndDateUtc);
        _progress.SetProgress(subLeagueIndex + 1);
        _flagImage.Sprite = _countryFlagProvider.GetFlagForCountryCode(playerRankingData.User.CountryCode);
    }
}
