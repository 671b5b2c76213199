namespace Zarvel.Game.Network;

/// <summary>The online login: the backend knows the player by this device, and opens an account for one it has not seen.</summary>
public sealed class PlayFabAuthenticationManager : AuthenticationManagerBase
{
    [Inject] IPlayerUpdater _dataUpdater = null!;

    public override void Authenticate() => LoginToPlayfab(OnPlayFabLoginSuccess, OnPlayFabLoginError);

    public void LoginToPlayfab(Action<LoginResult> onSuccess, Action<BackendError> onError)
    {
        State = AuthenticationState.Authenticating;
        OutsideServices.Current.Backend.LoginWithDeviceId(new LoginRequest(Device.UniqueId, CreateAccount: true), onSuccess, onError);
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
