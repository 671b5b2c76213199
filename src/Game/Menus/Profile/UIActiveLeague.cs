namespace Zarvel.Game.Menus;

/// <summary>The day, the matches and the place of the competition that the player follows.</summary>
public sealed class UIActiveLeague : Component
{
    public required Label _dayText;
    public required Label _matchText;
    public required Label _placeText;

    public void SetDay(int currentDay, int maxDays) => _dayText.Text = Share(currentDay, maxDays);

    public void SetMatchNumber(int currentMatch, int maxMatches) => _matchText.Text = Share(currentMatch, maxMatches);

    public void SetPlace(int place) => _placeText.Set(place);

    static string Share(int part, int whole) => $"<color=green>{part}</color>/{whole}";
}
