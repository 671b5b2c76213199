namespace Zarvel.Game.Network;

/// <summary>Starts the login with the app, and again after every failure.</summary>
public sealed class AutoAuthenticate : Component
{
    const float RetrySeconds = 5;

    [Inject] IAuthenticationManager _authenticationManager = null!;

    protected override void OnStarted()
    {
        _authenticationManager.OnStateChanged += OnStateChanged;
        _authenticationManager.Authenticate();
    }

    protected override void OnDestroyed() => _authenticationManager.OnStateChanged -= OnStateChanged;

    void OnStateChanged(AuthenticationState old, AuthenticationState now)
    {
        if (now is AuthenticationState.NotAuthenticated or AuthenticationState.AuthenticationFailed)
            this.RunAfter(RetrySeconds, _authenticationManager.Authenticate, realtime: true);
    }
}
