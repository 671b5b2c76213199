namespace Zarvel.Game.Loadout;

/// <summary>
/// Tells the clicks of somebody who was still firing as the shop opened. It sets his pointer free in its middle, and he must not buy the
/// gun there.
/// </summary>
sealed class StrayClicks
{
    /// <summary>Who has not clicked for so long has seen the shop.</summary>
    const float SecondsToSeeTheShop = 0.4f;

    /// <summary>The same for a pointer that still lies where it was set free: it has not been aimed at that gun.</summary>
    const float SecondsToTakeAim = 1, StillPixels = 10;

    /// <summary>From the opening on. Whose pointer still lies there then means that gun.</summary>
    const float SecondsToMeanIt = 2.5f;

    double _openedAt;

    /// <summary>When the shop opened, or he last clicked in vain. None once a click has counted: then all do.</summary>
    double? _quietSince;

    bool HasNotAimed =>
        Time.RealNow < _openedAt + SecondsToMeanIt && Vector2.Distance(Cursor.Position, Screen.Size / 2) < StillPixels;

    public void OnPageShown() => _quietSince = _openedAt = Time.RealNow;

    /// <summary>Whether the click that comes now is one of them.</summary>
    public bool TakeNext()
    {
        var isStray = Time.RealNow < _quietSince + (HasNotAimed ? SecondsToTakeAim : SecondsToSeeTheShop);
        _quietSince = isStray ? Time.RealNow : null;
        return isStray;
    }
}
