namespace Zarvel.Content;

/// <summary>The ball of a match with its manager and spawn points, and the ball that a carrier wears on his back.</summary>
static class MatchBall
{
    const float PickupRadius = 0.8f;

    /// <summary>Loose, it is drawn larger than it is, to be seen across the yard.</summary>
    const float LooseScale = 1.5f;

    static readonly Vector3 OnTheBack = new(0, 0.16f, -0.3f);

    static readonly Mesh Ring = new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 1);
        mesh.Place = Matrix4x4.CreateRotationZ(0.4f);
        mesh.Lathe([new(0.22f, -0.012f), new(0.25f, 0), new(0.22f, 0.012f), new(0.22f, -0.012f)], sides: 20);
    });

    public static SceneObject Create(Arena arena)
    {
        var points = new SceneObject("Spawn Points");
        foreach (var zone in arena.Zones.Where(zone => !zone.IsBase))
        {
            var at = zone.BallSpawnPoint
                ?? throw new DataException($"arenas/{arena.Name}.json", $"Zones[{zone.Zone}]", "add a BallSpawnPoint.");
            points.Add(new SceneObject($"Zone {zone.Zone}") { LocalPosition = zone.Middle + at }).Add(new BallSpawnPoint());
        }

        var ball = Ball();
        var manager = new BallManager { Ball = ball, ZoneSpawnPoints = points.GetAll<BallSpawnPoint>(In.Children) };
        return new SceneObject("Ball Game") { new SceneObject("Ball Manager") { manager }, ball.SceneObject, points };
    }

    /// <summary>Gives a hero's model the ball on its back, which stays hidden until he picks one up.</summary>
    public static void AddBag(Animator animator)
    {
        var look = Look();
        look.SceneObject.Active = false;
        var bag = new SceneObject("Ball Bag") { look.SceneObject };
        bag.Add(new BallBag { Ball = look.SceneObject, BallColor = look, CatchSoundEmitter = bag.Add(new Emitter("Ball.Catch")) });
        animator.Attach(bag, nameof(HumanBone.Chest), OnTheBack);
    }

    static Ball Ball()
    {
        var look = Look();
        look.SceneObject.LocalScale = new(LooseScale);
        var halo = look.TeamNeutral.WithAlpha(0.5f);
        look.SceneObject.Add(new Billboard { Shape = ParticleShape.Soft, Size = 0.5f, Colour = halo, Glow = 0.8f });

        var reach = new SceneObject("Pickup") { Layer = GameLayers.Trigger };
        reach.Add(new Collider { Radius = PickupRadius, Trigger = true });
        var ball = new SceneObject("Ball")
        {
            look.SceneObject,
            reach,
            new Collider { Radius = Values.Get<GrenadeListSO>().GetGrenadeSettings(GrenadeType.Ball)!.ColliderRadius },
            new RigidBody { Kinematic = true, Bounce = 0.45f, Friction = 0.6f, RollResistance = 5 },
            new NetworkTransform { AllAxes = true },
            new RespawnBallOnFall { MinPositionY = Values.Named<float>("_minPositionY", nameof(RespawnBallOnFall)) },
            new RespawnBallIfInUnsafeArea(
                Values.Get<RespawnBallIfInUnsafeArea.Settings>(nameof(RespawnBallIfInUnsafeArea)),
                Values.Mask("RespawnBallIfInUnsafeArea._floorLayer")),
        };
        ball.Layer = GameLayers.Grenade;
        return ball.Add(new Ball { VisibleBall = look.SceneObject, BallColor = look, PickupTrigger = reach.Add(new BallPickupTrigger()) });
    }

    // Which team is blue depends on who looks, so a carried ball wears neither colour: its carrier's suit says enough.
    static BallChangingColor Look()
    {
        var model = Models.Thing("Ball");
        var skin = model.Need<Renderer>(In.Children);
        var ring = model.Add(new SceneObject("Ring")).Add(new Renderer { Mesh = Ring, CastsShadow = false });
        var carried = Looks.ColourOf("Accent");
        return model.Add(new BallChangingColor
        {
            MainRenderer = skin, RingRenderers = [ring], Team1 = carried, Team2 = carried, TeamNeutral = Looks.ColourOf("Next"),
        });
    }
}
