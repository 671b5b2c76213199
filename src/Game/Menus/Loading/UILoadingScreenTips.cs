namespace Zarvel.Game.Menus;

/// <summary>Shows one of its tips: each time it appears, the one after the last that the player saw.</summary>
public sealed class UILoadingScreenTips : Component
{
    public const string LastWatchedTipIndexKey = "LastWatchedTipIndex";

    public required Widget _tipsContainer;

    protected override void OnCreated()
    {
        Widget[] tips = [.. _tipsContainer.Children];
        var index = Preferences.Get(LastWatchedTipIndexKey, int.MinValue) + 1;
        if (index < 0 || index >= tips.Length)
            index = 0;

        Preferences.Set(LastWatchedTipIndexKey, index);
        for (var i = 0; i < tips.Length; i++)
            tips[i].Active = i == index;
    }
}
