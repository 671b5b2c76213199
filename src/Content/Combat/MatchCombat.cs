namespace Zarvel.Content;

/// <summary>What a match needs beside its fighters for shots, sight and grenades.</summary>
public static class MatchCombat
{
    public static SceneObject Create() => new("Combat")
    {
        new RegenerationManager(),
        new VisibilityManager(),
        new GranadeManger(),
        new GranadeEffectsManager(),
        new ShieldsManager(),
        new MinesManager(),
    };

    /// <summary>What a player sees of them.</summary>
    public static SceneObject Effects() => new("Combat Effects")
    {
        ThrowPreview(),
        new ObjectPoolInitializer { _pool = Values.Named<ObjectPoolInitializer.PoolData[]>("_pool", nameof(ObjectPoolInitializer)) },
        new BulletHoleManager
        {
            _maxBulletCount = Values.Named<int>("_maxBulletCount", nameof(BulletHoleManager)),
            _bulletHole = Resources.Need<Template>(WeaponTemplates.BulletHole),
            _surfaces = Values.Mask("BulletHoleManager._surfaces"),
            _bodyHitEffect = "BodyHit",
        },
    };

    /// <summary>The arc of the throw being aimed, with a ring where it ends.</summary>
    static SceneObject ThrowPreview()
    {
        var steps = Values.Get<PreviewSteps>(nameof(TrajectoryVisualizer));
        var arc = new Line { Shape = ParticleShape.Cord, Width = 0.011f, Colour = Theme.Volt, Glow = 0 };

        // From eye height a far ring on the ground is only a stroke, so a dot that faces the player stands in it.
        var ending = new SceneObject("Ending")
        {
            new Billboard { Shape = ParticleShape.Ring, Size = 0.9f, Colour = Theme.Volt, Flat = true },
            new Billboard { Shape = ParticleShape.Disc, Size = 0.22f, Colour = Theme.Orange },
        };
        var shown = new SceneObject("Arc") { arc, ending };
        return new SceneObject("Throw Preview")
        {
            shown,
            new TrajectoryVisualizer
            {
                _container = shown,
                _lineRenderer = arc,
                _lineEnding = ending,
                _raycastCount = steps.RaycastCount,
                _timeStep = steps.TimeStep,
                _lineRendererSegments = steps.LineRendererSegments,
            },
        };
    }

    sealed record PreviewSteps(int RaycastCount, float TimeStep, int LineRendererSegments);
}
