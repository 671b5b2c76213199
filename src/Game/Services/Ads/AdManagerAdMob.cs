/*
 * Queues actions until the SDK reports that it has started, then runs them in the order they came;
 * later ones run at once.
 */
namespace Zarvel.Game.Services;

/// <summary>Starts the ads SDK and holds back whatever needs it until then.</summary>
public sealed class AdManagerAdMob : IAdManager
{
    readonly List<Action> _callPostInitialization = [];

    public bool IsInitialized { get; private set; }

    public void InitializePostGDPR() => OutsideServices.Current.Ads.Initialize(OnInitialized);

    public void RunAfterInitialized(Action action)
    {
        if (IsInitialized)
            action();
        else
            _callPostInitialization.Add(action);
    }

    void OnInitialized()
    {
        // Set before the loop: an action that calls RunAfterInitialized then runs directly and
        // does not change the list being enumerated, which would throw.
        IsInitialized = true;
        foreach (var action in _callPostInitialization)
            Log.Guard(action, this);
        _callPostInitialization.Clear();
    }
}
