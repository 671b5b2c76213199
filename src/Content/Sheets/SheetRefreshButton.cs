namespace Zarvel.Content;

/// <summary>The developers' button that reads the spreadsheets into the running game. It stands in the strip beside the console.</summary>
static class SheetRefreshButton
{
    public static readonly Template<GoogleSheetManager> Template = new("Sheets", () =>
    {
        var canvas = new Canvas("Sheet Refresh", CanvasOrder.Console + 1)
        {
            new Button(Theme.QuietButton, ScreenTexts.Of("Console")["RefreshSheets"], at: At.Left(24, w: 300, h: 56))
                .Named("RefreshSheets")
                .With(button => button.Clicked += Refresh),
        };
        canvas.Active = false;
        return new SceneObject("Sheets") { canvas, new GoogleSheetManager { RefreshCanvasButton = canvas.SceneObject } };
    });

    static void Refresh()
    {
        var errorsBefore = App.Current.Log.ErrorCount;
        Log.Guard(GoogleSheetManager.BatchRefreshSpreadsheets);
        var log = App.Current.Log;
        var outcome = log.ErrorCount == errorsBefore
            ? ScreenTexts.Of("Console")["SheetsRefreshed"]
            : Label.Plain(log.Entries.Last(entry => entry.IsError).Text);
        App.Current.Context.Get<UIToastMessage>().Show(outcome);
    }
}
