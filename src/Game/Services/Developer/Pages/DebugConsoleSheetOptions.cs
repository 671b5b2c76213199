namespace Zarvel.Game.Services;

/// <summary>The console's page that brings up the button for trying the spreadsheets' values without a restart.</summary>
public sealed class DebugConsoleSheetOptions : DebugConsolePage
{
    [Inject] GoogleSheetManager _sheets = null!;

    [Category("Spreadsheets")]
    public bool ShowRefreshButton
    {
        get => _sheets.RefreshCanvasButton.Active;
        set
        {
            if (value != ShowRefreshButton)
                _sheets.ToggleView();
        }
    }
}
