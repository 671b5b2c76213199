namespace Zarvel.Game.Network;

/// <summary>The offline login, which never fails: the user is whoever has this device.</summary>
public sealed class LocalUserAuthenticationManager : AuthenticationManagerBase
{
    public const string LocalPlayerIdKey = "LocalPlayerId";

    const float LoginSeconds = 0.5f;

    public static string GetLocalUserId()
    {
        if (!Preferences.Has(LocalPlayerIdKey))
            Preferences.Set(LocalPlayerIdKey, Device.UniqueId);
        return UserRepresentation.Remembered(LocalPlayerIdKey, User.MaxIdLength, Device.UniqueId);
    }

    public override void Authenticate()
    {
        State = AuthenticationState.Authenticating;
        Run(LogIn());
    }

    IEnumerator<Wait> LogIn()
    {
        yield return Wait.RealSeconds(LoginSeconds);
        var id = GetLocalUserId();
        SetUser(new User { Id = id }, id);
        State = AuthenticationState.Authenticated;
    }
}
