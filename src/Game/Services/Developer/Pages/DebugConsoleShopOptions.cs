namespace Zarvel.Game.Services;

/// <summary>The console's page that opens a match's whole shop.</summary>
public sealed class DebugConsoleShopOptions : DebugConsolePage
{
    [Inject] GamePlayItemStateController _itemStates = null!;

    [Category("Shop")] public void UnlockEverything() => _itemStates.UnlockAll();
}
