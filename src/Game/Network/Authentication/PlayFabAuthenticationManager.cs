namespace Zarvel.Game.Network;

/// <summary>The online login: the backend knows the player by this device, and opens an account for one it has not seen.</summary>
public sealed class PlayFabAuthenticationManager : AuthenticationManagerBase
{
    [Inject] IPlayerUpdater _dataUpdater = null!;

    public override void Authenticate() => LoginToPlayfab(OnPlayFabLoginSuccess, OnPlayFabLoginError);

    /// <summary>A login that is not answered in time has failed. Its late answer is dropped, since the next may be on its way.</summary>
    public void LoginToPlayfab(Action<LoginResult> onSuccess, Action<BackendError> onError)
    {
        State = AuthenticationState.Authenticating;
        var settled = false;
        this.RunAfter(BackendError.SecondsOfSilence, () => IfFirst(onError)(BackendError.Silence), realtime: true);
        var request = new LoginRequest(Device.UniqueId, CreateAccount: true);
        OutsideServices.Current.Backend.LoginWithDeviceId(request, IfFirst(onSuccess), IfFirst(onError));

        Action<T> IfFirst<T>(Action<T> handle) => answer =>
        {
            if (settled)
                return;

            settled = true;
            handle(answer);
        };
    }

    void OnPlayFabLoginSuccess(LoginResult result)
    {
        var user = new User { Id = result.PlayerId, PlayFabEntityKey = result.Entity };
        SetUser(user, Device.UniqueId);
        if (string.IsNullOrEmpty(result.DisplayName))
            _dataUpdater.UpdatePlayerName(user.UserName!, null);
        State = AuthenticationState.Authenticated;
    }

    void OnPlayFabLoginError(BackendError error)
    {
        State = AuthenticationState.AuthenticationFailed;
        Log.Error(error.Message, this);
    }
}
