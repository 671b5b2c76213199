namespace Zarvel.Game.Competition;

/// <summary>One statistic of one player.</summary>
public sealed class UIStatsPanelSingleItem : Component
{
    public required Label _valueText;

    public void SetData(string text) => _valueText.Text = text;
}
