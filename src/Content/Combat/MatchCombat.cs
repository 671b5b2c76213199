namespace Zarvel.Content;

/// <summary>What a match needs beside its fighters for shots, sight and grenades.</summary>
public static class MatchCombat
{
    public static SceneObject Create() => new("Combat")
    {
        ThrowPreview(),
        new RegenerationManager(),
        new VisibilityManager(),
        new GranadeManger(),
        new GranadeEffectsManager(),
        new ObjectPoolInitializer { _pool = Values.Named<ObjectPoolInitializer.PoolData[]>("_pool", nameof(ObjectPoolInitializer)) },
        new BulletHoleManager
        {
            _maxBulletCount = Values.Named<int>("_maxBulletCount", nameof(BulletHoleManager)),
            _bulletHole = Resources.Need<Template>(WeaponTemplates.BulletHole),
            _surfaces = Values.Get<PhysicsSO>().CollisionDetectionMask,
            _bodyHitEffect = "BodyHit",
        },
    };

    /// <summary>The arc of the throw being aimed, with a ring where it ends.</summary>
    static SceneObject ThrowPreview()
    {
        var steps = Values.Get<PreviewSteps>(nameof(TrajectoryVisualizer));
        var arc = new Line { Width = 0.04f, Colour = T.Volt, StartColour = T.Volt.WithAlpha(0) };
        var ending = new SceneObject("Ending") { new Billboard { Shape = ParticleShape.Ring, Size = 0.55f, Colour = T.Volt, Flat = true } };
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
