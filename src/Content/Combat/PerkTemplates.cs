/*
 * Builds the scene objects that abilities place in the arena and wraps each in a Template, a name
 * paired with a factory. Register puts the shield, the object at ShieldHolderTemplate and the
 * mine's explosion effect into Resources, while the mine, beacon and teleport effect are handed
 * out through public properties. Each factory assembles a model, colliders, its network component
 * and sounds, then adds the small components below for motion, team colour and a farewell effect.
 * A shield or mine has a Material of its own, because SidePaint writes the team's colours straight
 * into it.
 */
namespace Zarvel.Content;

/// <summary>What abilities put into the arena: the shield with its handle, the mine, the beacon, and their effects.</summary>
public static class PerkTemplates
{
    /// <summary>
    /// Sets how close something must come to touch the trigger collider. It is independent of
    /// ExplosionRadius, which only sizes the rings here.
    /// </summary>
    const float MineTriggerRadius = 1.3f;

    /// <summary>The reach at which the rings round a mine are modelled.</summary>
    const float RingRadius = 3;

    public static Template Mine { get; } = new("Mine", MakeMine);

    public static Template Beacon { get; } = new("Beacon", MakeBeacon);

    public static Template TeleportEffect { get; } = new("Teleport", () =>
        new("Teleport") { new EffectPlayer("Teleport"), Playing("Teleport") });

    /// <summary>
    /// Each read makes a new Material, so changing one does not recolour another wearer.
    /// </summary>
    public static Material ArmorShell => new("Armour") { Surface = Surface.Shell, Colour = Theme.Cyan };

    public static IEnumerable<Template> Spawnable => [Shield, Mine, Beacon];

    /// <summary>
    /// The name is read once, when the class is initialised, so the shield settings must be
    /// available in Values before anything first touches this class.
    /// </summary>
    static Template Shield { get; } = new(ShieldSettings.ShieldTemplate, MakeShield);

    static ShieldSettingsSO ShieldSettings => Values.Get<ShieldSettingsSO>();

    static MineSettingsSO MineSettings => Values.Get<PerkManagerSO>().Of<MineSettingsSO>();

    public static void Register()
    {
        // The two names serve both as the keys in Resources and as the names of what is built;
        // blast also names the effect that is played.
        var (holder, blast) = (ShieldSettings.ShieldHolderTemplate, MineSettings.ExplosionEffect);
        Resources.Add(Shield);
        Resources.Add(new Template(holder, () => Models.InHand(holder)));
        Resources.Add(new Template(blast, () => new(blast) { new EffectPlayer(blast) }));
    }

    static SceneObject MakeShield()
    {
        var root = Models.Thing("Shield");
        // The same instance goes to the model, to Shield and to SidePaint. It is made inside the
        // factory so that two shields of different teams do not share a colour.
        var paint = new Material("Shield");
        root.Need<ShapeModel>().Wear(paint);
        // This plate spans x from -0.4 to 0.4. Each side plate is centred at 0.55 and, turned by
        // 20 degrees, reaches about 0.18 either way, so its inner edge at about 0.37 overlaps this
        // one and leaves no gap while the sides are in.
        root.Add(Plate(x: 0, z: 0, halfWidth: 0.4f, yaw: 0));

        // The sides slide along the z of their parent, which points to the left.
        var rail = root.Add(new SceneObject("Rail") { LocalAngles = new(0, -90, 0) });
        root.Add(new NetworkTransform { OwnerDecides = true }).Remember([root]);
        var shield = root.Add(new Shield
        {
            _partLeft = Side("Left", -1),
            _partRight = Side("Right", 1),
            _partWidth = 0.74f,
            _raycastMask = Values.Mask("Shield._raycastMask"),
            _raycastPosition = root,
            _material = paint,
        });
        var sidePaint = root.Add(new SidePaint(paint));
        // A shield has no team of its own: the owner's team is read when OwnerSet is raised, and
        // the setter repaints at once.
        shield.OwnerSet += owner => sidePaint.Team = owner.SceneObject.Need<PlayerTeamController>().Team;
        root.Add(Playing("Shield.Loop"));
        root.Add(new PartingEffect("Shatter", "Shield.Break"));
        return root;

        // What is seen and what stops bullets move as one.
        SceneObject Side(string name, int direction)
        {
            // The part and the plate are first posed in the root's space and then moved under a
            // side whose rail is turned by -90 degrees. Without keepWorldPose those numbers would
            // be read in the turned space. The plate has no parent until then, so this counts on
            // the root standing at the origin while it is built.
            var side = rail.Add(new SceneObject($"{name} Side"));
            root.Find(name)!.SetParent(side, keepWorldPose: true);
            Plate(x: 0.55f * direction, z: -0.07f, halfWidth: 0.19f, yaw: 20 * direction).SetParent(side, keepWorldPose: true);
            return side;
        }
    }

    /// <summary>
    /// Returns a plate without a parent, which the caller must attach. Its centre and its half
    /// height are both 0.53, so it stands on the ground and reaches up to 1.06.
    /// </summary>
    static SceneObject Plate(float x, float z, float halfWidth, float yaw)
    {
        var plate = new SceneObject("Plate") { Layer = GameLayers.Shield, LocalPosition = new(x, 0.53f, z), LocalAngles = new(0, yaw, 0) };
        plate.Add(new Collider { Half = new(halfWidth, 0.53f, 0.05f) });
        plate.Add(new ShieldCollider());
        return plate;
    }

    static SceneObject MakeMine()
    {
        // The mine and both rings wear this one material, so a single SidePaint colours all three.
        var paint = new Material("Mine");
        var root = new SceneObject("Mine") { Layer = GameLayers.Trigger };
        root.Add(Painted("Mine"));
        root.Add(new Collider { Radius = MineTriggerRadius, Trigger = true });
        var mine = root.Add(new Mine
        {
            _explosionLayerMask = Values.Mask("Mine._explosionLayerMask"),
            _obstaclesLayerMask = Values.Mask("Mine._obstaclesLayerMask"),
            _raycastsPosition = root.Add(new SceneObject("Eye") { LocalPosition = Vector3.Up * 0.3f }),
            _radiusVisualizerFloor = root.Add(Ring("MineRadiusFloor")),
            _radiusVisualizerWall = root.Add(Ring("MineRadiusWall")),
        });
        var sidePaint = root.Add(new SidePaint(paint));
        // The cast relies on the mine's team values matching those of Ownership.
        mine.TeamSet += team => sidePaint.Team = (Ownership)team;
        root.Add(Playing("Mine.Place"));
        root.Add(Playing("Mine.Loop"));
        return root;

        SceneObject Painted(string shape)
        {
            var thing = Models.Thing(shape);
            thing.Need<ShapeModel>().Wear(paint);
            return thing;
        }

        SceneObject Ring(string shape)
        {
            var ring = Painted(shape);
            // Scales the modelled radius of 3 to the real blast: an ExplosionRadius of 4.5 gives
            // 1.5 along x and z. Y stays 1 so that the ring keeps its height.
            ring.LocalScale = new Vector3(MineSettings.ExplosionRadius / RingRadius) with { Y = 1 };
            ring.Active = false;
            return ring;
        }
    }

    static SceneObject MakeBeacon()
    {
        var root = Models.Thing("Beacon");
        // The colour is fixed, with no SidePaint, so a beacon looks the same to both teams.
        root.Need<ShapeModel>().Wear(new Material("Beacon") { Accent = Theme.Cyan, AccentGlow = Theme.Cyan });
        root.Add(new Beacon());
        root.Add(Playing("Beacon.Place"));
        root.Add(Playing("Beacon.Loop"));
        root.Add(new PartingEffect("Teleport", "Beacon.Place"));
        return root;
    }

    static Emitter Playing(string sound) => new(sound) { PlaysWhenEnabled = true };
}

/// <summary>Turns the ring of a teleport's beacon.</summary>
sealed class Beacon : NetworkComponent, IFrameStep
{
    /// <summary>
    /// Looked up on first use, when the object has been put together, and kept for the later
    /// frames.
    /// </summary>
    ShapeModel Model => field ??= SceneObject.Need<ShapeModel>();

    public void FrameStep() => Model.Move(MoveVerb.Spin, Time.Now);
}

/// <summary>Leaves an effect and a sound behind when the server takes its object away.</summary>
sealed class PartingEffect(string effect, string sound) : NetworkComponent
{
    protected override void OnDestroyed()
    {
        // A server without a local player has nobody to see or hear this, so it stops here.
        if (!NetworkManager.IsClient)
            return;

        Effects.Play(effect, SceneObject.Position);
        Sounds.Play(sound, SceneObject.Position);
    }
}

/// <summary>Paints a team's thing blue for the local player's side and red for the other.</summary>
sealed class SidePaint(Material paint) : BusComponent
{
    public Ownership Team
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>A guest who joins late meets the thing before he has a side.</summary>
    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => Refresh();

    void Refresh()
    {
        // While the team is Neutral the material keeps the colours it has; going back to Neutral
        // therefore leaves the last paint on.
        if (Team != Ownership.Neutral)
            (paint.Accent, paint.AccentGlow) = Figure.PaintOf(friendly: LocalSide.IsOwn(Team));
    }
}
