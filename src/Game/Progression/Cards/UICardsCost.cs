namespace Zarvel.Game.Progression;

/// <summary>Shows how many of the cards for a hero's next level the player has.</summary>
public sealed class UICardsCost : Component
{
    public required Label _cardsText;
    public required Widget _progressBar;

    public void Refresh(int cards, int cardsRequired)
    {
        _cardsText.Set($"{cards}/{cardsRequired}");
        _progressBar.Scale = new Vector2(cardsRequired == 0 ? 1 : Maths.Clamp01((float)cards / cardsRequired), 1);
    }
}
