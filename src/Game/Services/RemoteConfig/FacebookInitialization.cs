namespace Zarvel.Game.Services;

/// <summary>Starts the social SDK and tells it that the app was opened.</summary>
public sealed class FacebookInitialization : Component
{
    readonly IFacebookSdk _sdk = OutsideServices.Current.Facebook;

    protected override void OnCreated()
    {
        if (_sdk.IsInitialized)
            _sdk.ActivateApp();
        else
            _sdk.Initialize(OnInitialized);
    }

    void OnInitialized()
    {
        if (_sdk.IsInitialized)
            _sdk.ActivateApp();
        else
            Log.Info("Failed to Initialize the Facebook SDK");
    }
}
