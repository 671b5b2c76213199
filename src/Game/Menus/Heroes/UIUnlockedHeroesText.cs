namespace Zarvel.Game.Menus;

/// <summary>On a label: fills its {0} with the number of the player's heroes, and its {1} with the number of all.</summary>
public sealed class UIUnlockedHeroesText : Component
{
    [Inject] HeroList _heroList = null!;
    [Inject] HeroUpgradeSystem _upgrades = null!;

    protected override void OnCreated()
    {
        var label = SceneObject.Need<Label>();
        label.Text = string.Format(label.Text, _heroList.GetIds().Count(_upgrades.IsUnlocked), _heroList.Heroes.Count);
    }
}
