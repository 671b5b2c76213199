namespace Zarvel.Game.Match;

/// <summary>Starts the summary as soon as it is known who the local user is.</summary>
public sealed class SummaryManager : Component, IInitialize
{
    [Inject] IAuthenticationManager _authenticationManager = null!;
    [Inject] QualitySettingsSO _qualitySettings = null!;

    public void Initialize()
    {
        // Most players come straight from their match, past the transit scene that would do this.
        MaldrekUtilities.SetQualityLevel(_qualitySettings.ForThisDevice.SummaryQualityLevel);
        Run(WaitForUser());
    }

    IEnumerator<Wait> WaitForUser()
    {
        yield return Wait.Until(() => _authenticationManager.State == AuthenticationState.Authenticated);
        Post(new SummarryMatchDataLoadedEvent());
    }
}
