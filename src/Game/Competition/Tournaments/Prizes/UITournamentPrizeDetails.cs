/*
 * Shows one line of a prize list: the cup, text and colour follow from the lowest place that the
 * prize covers, and UIPrize shows what it holds.
 */
namespace Zarvel.Game.Competition;

/// <summary>One prize beside the place that wins it.</summary>
public sealed class UITournamentPrizeDetails : Component
{
    public required Picture CupImage;
    public required Sprite _spriteFirstPlace;
    public required Sprite _spriteSecondPlace;
    public required Sprite _spriteThirdPlace;
    public required Label _place;
    public required UIPrize _prize;
    public required Colour _colorDefaultPlace;
    public required Colour _colorFirstPlace;
    public required Colour _colorSecondPlace;
    public required Colour _colorThirdPlace;

    public void SetData(TournamentPrize prize)
    {
        // A prize for places 4 to 10 is passed on as 4 and falls to the default case.
        SetCupAndPlace(prize.RequiredMinPlace);
        _prize.SetRewards(prize);
    }

    public void SetCupAndPlace(int place)
    {
        (CupImage.Sprite, _place.Text, _place.Colour) = place switch
        {
            1 => (_spriteFirstPlace, "1st", _colorFirstPlace),
            2 => (_spriteSecondPlace, "2nd", _colorSecondPlace),
            3 => (_spriteThirdPlace, "3rd", _colorThirdPlace),
            _ => (null, "#4-10", _colorDefaultPlace),
        };
        // The default case sets no sprite, so the picture is hidden instead of staying on without
        // one.
        CupImage.Active = CupImage.Sprite is not null;
    }
}
