namespace Zarvel.Game.Match;

/// <summary>Starts the summary as soon as it is known who the local user is.</summary>
public sealed class SummaryManager : Component, IInitialize
{
    [Inject] IAuthenticationManager _authenticationManager = null!;

    public void Initialize() => Run(WaitForUser());

    IEnumerator<Wait> WaitForUser()
    {
        yield return Wait.Until(() => _authenticationManager.State == AuthenticationState.Authenticated);
        Post(new SummarryMatchDataLoadedEvent());
    }
}
