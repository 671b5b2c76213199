/*
 * Builds one row for each key and value of the remote configuration, once on start and again on
 * each press of the refresh button. The list doesn't follow later changes by itself.
 */
namespace Zarvel.Game.Services;

/// <summary>The developers' list of the A/B-test values in force.</summary>
public sealed class DevToDevRemoteConfigActivity : Component
{
    public required Template<DevToDevRemoteConfigItem> _template;
    public required Widget _container;
    public required Button _refreshButton;
    public required Label _receivedLabel;

    [Inject] DevToDevRemoteConfig _remoteConfig = null!;

    protected override void OnStarted()
    {
        _refreshButton.Clicked += Refresh;
        Refresh();
    }

    void Refresh()
    {
        // Rows of the previous pass have to go first, or each refresh would add a second set below
        // them.
        _container.SceneObject.DestroyChildren();
        foreach (var (key, value) in _remoteConfig.Values)
        {
            var row = _template.Create(_container.SceneObject);
            row._labelText.Set($"{key}");
            row._valueText.Set($"{value.ToString()}");
        }

        _receivedLabel.Text = $"Received: <b>{_remoteConfig.Received}</b>";
    }
}

/// <summary>One key and its value.</summary>
public sealed class DevToDevRemoteConfigItem : Component
{
    public required Label _labelText;
    public required Label _valueText;
}
