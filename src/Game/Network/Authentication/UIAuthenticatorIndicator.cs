namespace Zarvel.Game.Network;

/// <summary>A light whose colour tells how the login stands.</summary>
public sealed class UIAuthenticatorIndicator : Component
{
    public required Panel _authenticationIndicator;
    public required Colour _notAuthenticatedColor;
    public required Colour _authenticingColor;
    public required Colour _authenticatedColor;

    [Inject] IAuthenticationManager _authenticationManager = null!;

    protected override void OnStarted()
    {
        OnStateChanged(default, _authenticationManager.State);
        _authenticationManager.OnStateChanged += OnStateChanged;
    }

    protected override void OnDestroyed() => _authenticationManager.OnStateChanged -= OnStateChanged;

    void OnStateChanged(AuthenticationState old, AuthenticationState now) => _authenticationIndicator.Colour = now switch
    {
        AuthenticationState.Authenticating => _authenticingColor,
        AuthenticationState.Authenticated => _authenticatedColor,
        _ => _notAuthenticatedColor,
    };
}
