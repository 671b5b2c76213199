using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Content;

/// <summary>The armory behind the main menu: models and cameras from the room's file, and the interface over them.</summary>
static class ArmoryRoom
{
    static readonly Material[] Owned = [new("Owned")];
    static readonly Material[] NotOwned = [new("NotOwned") { Dulled = true }];

    public static Room Room => Room.Named("armory");

    public static ScreenTexts Texts => ScreenTexts.Of("Armory");

    /// <summary>In the order of the bays round the room.</summary>
    public static IEnumerable<Armory> Groups => Room.Things.Select(thing => SlotOf(thing).Armory).Distinct();

    /// <summary>The guns that a new player owns and that hang on no wall.</summary>
    public static WeaponType[] HeroGuns =>
    [
        .. Values.Get<ArmorySettings>().UnlockedWeapons.Select(owned => owned.Weapon)
            .Except(Room.Things.Select(thing => SlotOf(thing).Item.WeaponType)),
    ];

    public static SceneObject Create(out ArmoryCameraController cameras)
    {
        var walls = new SceneObject("Walls");
        var models = Room.Things.ToDictionary(SlotOf, thing => View(walls.Add(thing.Hold(Models.Thing(thing.Model)))));
        var overlay = ArmoryOverlay.Create(out var heroGuns, out var heroGunsWaiting);
        var details = WeaponDetailsPage.Create();
        var manager = new ArmoryManager
        {
            _modelManager = walls.Add(new ArmoryModelManager { _views = models }),
            _uiManager = overlay,
            _weaponDetailsCanvas = details,
            _armoryTutorials = MenuTutorials.Starter("Armory"),
            _heroGuns = HeroGuns,
        };
        cameras = Cameras(models);
        return new SceneObject("Armory")
        {
            walls,
            cameras.SceneObject,
            overlay.SceneObject,
            details.SceneObject,
            manager._armoryTutorials,
            manager,
            new UIHeroGunsButton { _armory = manager, _button = heroGuns, _waitingMark = heroGunsWaiting },
        };
    }

    public static ArmorySlot SlotOf(RoomThing thing) => Enum.Parse<Armory>(thing.Group) is var group && group == Armory.Grenades
        ? new ArmoryGrenade(Enum.Parse<GrenadeType>(thing.Name))
        : new ArmoryWeapon(Enum.Parse<WeaponType>(thing.Name), group);

    /// <summary>Gives the model below an object its two looks.</summary>
    public static ArmoryModelView View(SceneObject holder)
    {
        var renderers = holder.GetAll<Renderer>(In.Children, inactive: true);
        return holder.Add(new ArmoryModelView { _unlockedMaterials = Wearing(Owned), _lockedMaterials = Wearing(NotOwned) });

        ArmoryModelView.RendererGroup[] Wearing(Material[] look) =>
            [.. renderers.Select(one => new ArmoryModelView.RendererGroup(one, look))];
    }

    /// <summary>A camera of the room that brings the armory's light with it.</summary>
    public static VirtualCamera Camera(string name, float blendSeconds)
    {
        var camera = Room.Camera(name).Create(blendSeconds: blendSeconds);
        camera.Lighting = Room.Lighting;
        return camera;
    }

    static ArmoryCameraController Cameras(Dictionary<ArmorySlot, ArmoryModelView> models)
    {
        var rig = new SceneObject("Cameras");
        return rig.Add(new ArmoryCameraController { _cameras = Groups.ToDictionary(group => group, group => rig.Add(Bay(group))) });

        SceneObject Bay(Armory group)
        {
            var camera = Camera($"{group}", blendSeconds: 0.8f).SceneObject;
            var inView = models.Where(model => model.Key.Armory == group).Select(model => model.Value.SceneObject);
            camera.Add(new CloseUp([.. inView.Select(holder => holder.Need<ShapeModel>(In.Children))]));
            camera.Active = false;
            return camera;
        }
    }
}
