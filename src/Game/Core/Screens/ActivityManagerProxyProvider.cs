namespace Zarvel.Game.Core;

/// <summary>Lists a scene's screen stack with the app-wide proxy while the scene lives.</summary>
public sealed class ActivityManagerProxyProvider : IInitialize, ILateDispose
{
    [Inject] ActivityManagerProxy _activityManagerProxy = null!;
    [Inject] ActivityManager _activityManager = null!;

    public void Initialize() => _activityManagerProxy.Add(_activityManager);

    public void LateDispose() => _activityManagerProxy.Remove(_activityManager);
}
