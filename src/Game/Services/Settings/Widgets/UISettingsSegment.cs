namespace Zarvel.Game.Services;

/// <summary>One section of the settings screen, to which a tab scrolls.</summary>
public class UISettingsSegment : BusComponent
{
    public Widget RectTransform => field ??= SceneObject.Need<Widget>();
}
