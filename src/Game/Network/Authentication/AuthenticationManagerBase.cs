namespace Zarvel.Game.Network;

/// <summary>The state that both kinds of login go through, and the statistics that both take from the device.</summary>
public abstract class AuthenticationManagerBase : Component, IAuthenticationManager
{
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] LocalDataStatisticsUpdater _statistics = null!;

    public event IAuthenticationManager.OnStateChangerDelegate? OnStateChanged;

    public AuthenticationState State
    {
        get;
        protected set
        {
            var old = field;
            field = value;
            if (old == value)
                return;

            if (Device.DevelopmentBuild)
                Log.Info($"Authentication {old} => {value}");
            OnStateChanged?.Invoke(old, value);
        }
    }

    public abstract void Authenticate();

    /// <summary>Makes this the local user, with the statistics that the device keeps under <paramref name="localId"/>.</summary>
    protected void SetUser(User user, string localId)
    {
        var stats = _statistics.GetStats(localId);
        _statistics.UpdateStats(user.Id!, stats, false);
        _userRepresentation.SetUser(user, stats, localId);
    }
}
