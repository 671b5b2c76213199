namespace Zarvel.Game.Menus;

/// <summary>One number of the local player beside the selected player's, with the difference in percent.</summary>
public sealed class UIAchievement : BusComponent
{
    public required Label _differenceText;
    public required Widget _positiveArrow;
    public required Widget _negativeArrow;

    /// <summary>What only makes sense while somebody else is selected.</summary>
    public Widget[] _selectedDataObjects = [];
    [Inject] UserRepresentation _userRepresentation = null!;

    [Subscribe]
    public void OnSummaryPlayerSelected(SummaryPlayerSelectedEvent e)
    {
        foreach (var widget in _selectedDataObjects)
            widget.Active = e.SelectedPosition.User?.Id != _userRepresentation.User.Id;
    }

    public void SetPercent(float localPlayer, float comaparedPlayer)
    {
        var compared = MathF.Max(comaparedPlayer, 1);
        var difference = MathF.Max(localPlayer, 1) - compared;
        _differenceText.Text = $"{MathF.Abs(difference) / compared * 100:0.0}%";
        _positiveArrow.Active = difference > 0;
        _negativeArrow.Active = difference < 0;
    }
}
