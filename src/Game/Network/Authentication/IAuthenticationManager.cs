namespace Zarvel.Game.Network;

/// <summary>How far the login has come.</summary>
public enum AuthenticationState { NotAuthenticated, Authenticating, Authenticated, AuthenticationFailed }

/// <summary>Finds out who plays on this device, and hands that user to <see cref="UserRepresentation"/>.</summary>
public interface IAuthenticationManager
{
    delegate void OnStateChangerDelegate(AuthenticationState oldState, AuthenticationState newState);

    AuthenticationState State { get; }

    event OnStateChangerDelegate? OnStateChanged;

    void Authenticate();
}
