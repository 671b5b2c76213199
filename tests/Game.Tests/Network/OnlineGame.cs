namespace Zarvel.Game.Tests;

/// <summary>The game in the online start mode, in front of the backend's stand-in.</summary>
sealed class OnlineGame(Action<LocalBackend>? arrange = null) : TestGame(before: () =>
{
    ApplicationStartMode.Mode = ApplicationStartMode.StartMode.Online;
    arrange?.Invoke((LocalBackend)OutsideServices.Current.Backend);
})
{
    public LocalBackend Backend => Do(() => (LocalBackend)OutsideServices.Current.Backend);
}
