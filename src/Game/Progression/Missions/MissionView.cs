/*
 * Base for mission widgets: it maps a rarity to one of three colours set on the component and
 * formats progress, so that subclasses show both alike.
 */
namespace Zarvel.Game.Progression;

/// <summary>Something that shows a mission in the colour of its rarity.</summary>
public abstract class MissionView : Component
{
    public Colour _goldColor = Colour.White;
    public Colour _silverColor = Colour.White;
    public Colour _bronzeColor = Colour.White;

    /// <summary>
    /// Bronze doubles as the fallback, so an unlisted rarity gets its colour and no exception.
    /// </summary>
    protected Colour ColourOf(MissionRarity rarity) => rarity switch
    {
        MissionRarity.Gold => _goldColor,
        MissionRarity.Silver => _silverColor,
        _ => _bronzeColor,
    };

    protected void ShowRarity(MissionRarity rarity, Label text) =>
        (text.Text, text.Colour) = (rarity.ToString().ToLowerInvariant(), ColourOf(rarity));

    protected static void SetProgressText(Label text, int progress, int maxProgress) =>
        text.Set($"{progress}/<color=#FAFF01>{maxProgress}</color>");
}
