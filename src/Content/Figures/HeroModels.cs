/*
 * Builds the scene objects of heroes and registers a recipe for each hero and skin, and one for
 * each animator override. Register stores only lambdas; Character runs when a template is asked
 * for and sets the third-person model, built up by Puppet, Model and Outlined in turn, beside a
 * first-person container. Puppet alone gives a posable figure without the match components.
 * AddMounts gives both containers the same places for weapon, grenade and shield, and AddHitBoxes
 * hangs the boxes on the animator's bones.
 */
using static Zarvel.Content.NotationLine;
using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Content;

/// <summary>The templates "Heroes/id" and "Heroes/id_skin", and the animator controllers that weapons name.</summary>
public static class HeroModels
{
    const string Overrides = "AnimatorOverrides";

    /// <summary>Centre and half size in centimetres. Hands belong to the arm's box and feet to the calf's.</summary>
    /// <remarks>The neck counts as chest. Whoever looks for a chest finds the first, which is the one to aim at.</remarks>
    static readonly (BodyPartType Type, HumanBone[] Bones, Vector3 Centre, Vector3 Half)[] HitBoxes =
    [
        (BodyPartType.Head, [HumanBone.Head], new(0, 12.5f, 0), new(11.5f, 13.5f, 13)),
        (BodyPartType.Chest, [HumanBone.Chest], new(0, 11.5f, 0), new(18.5f, 13.5f, 12.5f)),
        (BodyPartType.Chest, [HumanBone.Neck], new(0, 2, 0), new(6.5f, 4, 6.5f)),
        (BodyPartType.Stomach, [HumanBone.Spine], new(0, 6.5f, 0), new(14.5f, 9.5f, 11)),
        (BodyPartType.Hips, [HumanBone.Hips], new(0, -2, 0), new(15.5f, 10, 12)),
        (BodyPartType.UpperArm, [HumanBone.UpperArmL, HumanBone.UpperArmR], new(0, -12.5f, 0), new(6.2f, 16.5f, 6.6f)),
        (BodyPartType.Arm, [HumanBone.ForearmL, HumanBone.ForearmR], new(0, -17.5f, 0), new(5.2f, 18.5f, 5.5f)),
        (BodyPartType.UpperLeg, [HumanBone.ThighL, HumanBone.ThighR], new(0, -20, 0), new(7.8f, 22, 8.5f)),
        (BodyPartType.Calves, [HumanBone.ShinL, HumanBone.ShinR], new(0, -22.5f, 0), new(6.2f, 23.5f, 7)),
    ];

    /// <summary>Every hero's id, and "id_skin" for each of his skins.</summary>
    public static IEnumerable<string> Looks =>
        Values.Get<HeroList>().Heroes.SelectMany(hero =>
            (Values.Get<HeroSkinsSO>().GetSkinsForHero(hero.Id) ?? []).Select(skin => $"{hero.Id}_{skin.Id}").Prepend(hero.Id));

    /// <summary>
    /// Reads the lists of heroes, skins and overrides at once, so an app must already be in use;
    /// GameSetup.Prepare sees to that with app.Use().
    /// </summary>
    public static void Register()
    {
        foreach (var look in Looks)
            Resources.Add(new Template(HeroModelProvider.HeroesPath + look, () => Character(look)));
        foreach (var name in Values.Names(Overrides))
            Resources.Add<AnimatorController>(AnimatorControllers.Folder + name, () => Controller(name));
        // Match meshes are built ahead only where there is a window. Nothing awaits the task, so
        // Register returns before they are ready. It is given plain hero ids, not the looks with
        // skins.
        if (App.Current.Setup.HasWindow)
            _ = Task.Run(() => ShapeLibrary.BuildMatchMeshes(Values.Get<HeroList>().GetIds()));
    }

    /// <summary>
    /// Keeps what stands before the first underscore: "scout_gold" gives "scout", and a look
    /// without a skin comes back whole. A hero's id must therefore hold no underscore itself.
    /// </summary>
    public static string HeroIdOf(string look) => look.Split('_')[0];

    /// <summary>A hero who can be posed and hold things, and nothing more.</summary>
    public static SceneObject Puppet(string look)
    {
        var shape = ShapeLibrary.Hero(look);
        var figure = new Figure(shape);
        var animator = new Animator(shape.Skeleton)
        {
            Controller = AnimatorControllers.Named(Values.Get<PlayerAnimationSettingsSO>().DefaultTppAnimatorController),
        };
        var body = Models.RendererOf(shape.Mesh, Detail.Near);
        // The animator's bones move the mesh, so mesh and skeleton have to come from the same
        // shape.
        body.Bones = animator;
        body.Material = figure.Material;
        return new SceneObject("Model") { figure, animator, new SceneObject("Body") { body } };
    }

    static FighterAnimations Controller(string name) => new(Values.Named<AnimatorOverride>(name, Overrides));

    /// <summary>No match is played in first person, so that container holds no body, only the places of eyes and hand.</summary>
    static SceneObject Character(string look)
    {
        var thirdPerson = Outlined(Model(look));
        var firstPerson = new SceneObject("Fpp") { Active = false };
        // Add returns the child it was given, so the camera target lands on Eyes and not on the
        // container.
        firstPerson.Add(new SceneObject("Eyes") { LocalPosition = new(0, 1.6f, 0) }).Add(new PlayerCameraTarget());
        AddMounts(firstPerson.Add(new SceneObject("Hand") { LocalPosition = new(0.2f, 1.35f, 0.4f) }));
        var container = new PlayerModelContainer { TppContainer = thirdPerson, FppContainer = firstPerson };
        return new SceneObject(look) { container, thirdPerson, firstPerson };
    }

    static SceneObject Outlined(SceneObject model)
    {
        // The back outline joins the model while the initializer runs, before the controller
        // itself is added. The front one starts disabled and goes on the "Tpp" parent below, so
        // the two outlines sit on different scene objects.
        var outline = model.Add(new ModelOutlineController
        {
            _settings = Values.Get<PlayerVisibilityComponentSO>(),
            _frontOutlinable = new Outline { Enabled = false },
            _backOutlinable = model.Add(new Outline()),
        });
        return new SceneObject("Tpp") { outline._frontOutlinable, model };
    }

    static SceneObject Model(string look)
    {
        var model = Puppet(look);
        var animator = model.Need<Animator>();
        // Looked up straight after Puppet, which adds one renderer, the body's; the bag and the
        // mounts come later and cannot be found by mistake.
        model.Add(new PlayerModelRoot { SkinnedMeshObject = model.Need<Renderer>(In.Children).SceneObject });
        model.Add(new Ragdoll { Solids = Values.Mask("Ragdoll.Solids") });
        model.Add(new PlayerRagdollController());
        model.Add(new PlayerAnimationsEventsHandler
        {
            ConcreteSoundEmitter = model.Add(GameSounds.For("_concreteSoundEmitter")),
            MetalSoundEmitter = model.Add(GameSounds.For("_metalSoundEmitter")),
            SlideSoundEmitter = model.Add(GameSounds.For("_slideSoundEmitter")),
        });
        model.Add(new TeamColours());
        // Gun and pose on a stage are looked up by hero, so the skin is cut off the look.
        model.Add(new StagePresence(HeroIdOf(look)));
        // The boxes need a human's scale and shoulder width; any other kind of skeleton throws at
        // this cast.
        AddHitBoxes(animator, (HumanSkeleton)animator.Skeleton);

        MatchBall.AddBag(animator);
        // What these mounts hold follows the Grip bone through every pose.
        AddMounts(animator.Bone(nameof(HumanBone.Grip)));
        return model;
    }

    /// <summary>
    /// Only the weapon mount starts active. Add returns the new child, so Active = false switches
    /// off that mount and not the hand.
    /// </summary>
    static void AddMounts(SceneObject hand)
    {
        hand.Add(new SceneObject("Weapons") { new WeaponContainer() });
        hand.Add(new SceneObject("Grenade") { new GrenadeContainer() }).Active = false;
        var shieldHolder = new ShieldHolderContainer { _shieldSettings = Values.Get<ShieldSettingsSO>() };
        hand.Add(new SceneObject("Shield") { shieldHolder }).Active = false;
    }

    static void AddHitBoxes(Animator animator, HumanSkeleton skeleton)
    {
        // Turns the table's centimetres into scene units and grows them with the hero: at a scale
        // of 1.1 the head's half height of 13.5 cm becomes 14.85 cm.
        var unit = Centimetre * skeleton.Scale;
        foreach (var (type, bones, centre, half) in HitBoxes)
        {
            var trunk = type is BodyPartType.Chest or BodyPartType.Stomach or BodyPartType.Hips;
            // Shoulders a tenth wider than plain turn the chest's half width of 18.5 into 20.35,
            // before the scale. The neck's box has the type Chest and widens too. Centres go
            // without this factor, as their x is 0 in every row.
            var build = new Vector3(trunk ? skeleton.HalfShoulders / HumanSkeleton.PlainHalfShoulders : 1, 1, 1);

            // Shots know a head by the word in its box's name.
            foreach (var bone in bones)
            {
                // The box is named after its bone, so a limb's row gives two, such as
                // "ForearmLBox" and "ForearmRBox".
                var box = new SceneObject($"{bone}Box") { new Collider { Half = half * build * unit }, new BodyPart(type) };
                animator.Attach(box, $"{bone}", centre * unit);
            }
        }
    }
}
