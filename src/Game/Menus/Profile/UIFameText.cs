/*
 * Writes the fame with thousands separators at start and after each statistics update, until it is
 * destroyed.
 */
namespace Zarvel.Game.Menus;

/// <summary>Keeps the player's fame in the label that it sits on.</summary>
public sealed class UIFameText : Component
{
    [Inject] LocalDataStatisticsUpdater _statistics = null!;
    [Inject] UserRepresentation _userRepresentation = null!;

    protected override void OnStarted()
    {
        _statistics.OnStatsUpdatedEvent += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => _statistics.OnStatsUpdatedEvent -= Refresh;

    void Refresh()
    {
        // Without a user there is no id to look up, so the label keeps its text until a later
        // update.
        if (!_userRepresentation.IsSet)
            return;

        SceneObject.Need<Label>().Text = StringFormat.FormatWithCommas(_statistics.GetStats(_userRepresentation.User.Id).Fame);
    }
}
