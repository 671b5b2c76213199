namespace Zarvel.Desktop;

/// <summary>Draws lasting smoke: soft puffs from outside, which give way to one haze over the whole picture as the eye goes in.</summary>
/// <remarks>The puffs' cores come first and hide what is behind them, or their dozens of layers would stop a slow machine.</remarks>
sealed class SmokePainter(Gpu gpu) : IDisposable
{
    /// <summary>The distances from a puff's middle, in its sizes, at which the haze begins and at which it hides everything.</summary>
    const float HazeBegins = 1.3f, HazeIsFull = 0.5f;

    /// <summary>A puff's rim thins out on both sides of its size.</summary>
    const float RimReach = 1.3f;

    readonly ParticleBatch _puffs = new();
    Colour _haze;

    public static bool IsSmoke(EffectLayer layer) => layer is { Shape: ParticleShape.Puff, Life.Least: > 2 };

    public void Add(in View view, in Particle puff)
    {
        var (position, _, size, colour, chance) = puff;
        var nearness = Maths.InverseLerp(HazeBegins, HazeIsFull, Vector3.Distance(position, view.Eye) / size);
        if (nearness > _haze.A)
            _haze = colour.WithAlpha(nearness);
        _puffs.Add(ParticleShape.Puff, ParticleBatch.Stance.Facing, position, size * RimReach, default, colour, glow: 0, chance);
    }

    /// <summary>Comes before the see-through effects, which it can hide.</summary>
    public void PaintPuffs(Shot shot)
    {
        if (_puffs.Count == 0 || _haze.A >= 1)
        {
            _puffs.Clear();
            return;
        }

        Pass.Solid();
        Raylib_cs.Rlgl.DisableBackfaceCulling();
        gpu.Shader("particle", "SMOKE_CORE").Use(shot.Frame);
        _puffs.Sort(0, shot.View.Eye, nearestFirst: true);
        _puffs.Draw();

        Pass.SeeThrough();
        Gl.DepthTest(Gl.Less);
        gpu.Shader("particle", "SMOKE_RIM").Use(shot.Frame);
        _puffs.Sort(0, shot.View.Eye, nearestFirst: false);
        _puffs.Draw();
        _puffs.Clear();
    }

    /// <summary>Comes last of all.</summary>
    public void PaintHaze(Shot shot)
    {
        if (_haze.A == 0)
            return;

        Pass.SeeThrough();
        gpu.Shader("haze").Use(shot.Frame).Set("smoke", _haze.Rgba);
        gpu.FillGrid();
        _haze = default;
    }

    public void Dispose() => _puffs.Dispose();
}
