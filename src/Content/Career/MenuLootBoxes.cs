/*
 * Puts three box models at the places of the "client" room's things and gives
 * LootBoxVisualsController those models, one shared tap area and the menu's button and badge.
 */
namespace Zarvel.Content;

/// <summary>The boxes that stand in the menu's room above their button, one at a time.</summary>
static class MenuLootBoxes
{
    public static SceneObject Create(Button button, Widget badge, Label count)
    {
        var things = Room.Named("client").Things;
        // One cube, 0.56 a side around the first thing's place, serves all three boxes.
        var collider = new Collider { Centre = things[0].At + Vector3.Up * 0.22f, Half = new(0.28f) };
        var tap = new ColliderTapDetect { _target = collider };
        var root = new SceneObject("LootBoxes") { collider, tap };
        root.Add(new LootBoxVisualsController
        {
            _bronzeBox = Box("BoxBronze"), _silverBox = Box("BoxSilver"), _goldBox = Box("BoxGold"),
            _clickCollider = collider, _colliderTapDetect = tap, _button = button, _countContainer = badge, _countText = count,
        });
        return root;

        // First throws if the room has no thing of this name.
        SceneObject Box(string name) => root.Add(things.First(thing => thing.Name == name).Hold(Models.Thing(name)));
    }
}
