namespace Zarvel.Desktop;

/// <summary>
/// Draws lasting smoke: soft puffs from outside, which give way to a haze around the eye as it goes in. The haze is thin as far as
/// the player's own fighter, and hides all that is farther off.
/// </summary>
/// <remarks>
/// The puffs' cores come first and hide what is behind them, or their dozens of layers would stop a slow machine.
/// How far one sees in the haze is also a rule of the game, <see cref="CameraSight"/>: the two must fit.
/// </remarks>
sealed class SmokePainter(Gpu gpu) : IDisposable
{
    /// <summary>The distances from a puff's middle, in its sizes, at which the haze begins and at which it hides everything.</summary>
    const float HazeBegins = 1.3f, HazeIsFull = 0.5f;

    /// <summary>
    /// The haze's sheets, the farthest first: their distance, and the share of the haze up to there. The farthest hides everything,
    /// so it lies beyond the enemies whom one still sees, or they would be drawn in pieces.
    /// </summary>
    static readonly (float Reach, float Share)[] Sheets = [(6.4f, 1), (5, 0.72f), (3.4f, 0.35f)];

    /// <summary>A puff that is not as far ahead as the second is drawn between the two, as large as it seems.</summary>
    const float ClosestPuff = 4.2f, ClearReach = 5;

    /// <summary>Nobody sees a puff beside or behind the eye.</summary>
    const float LeastDepth = 0.1f;

    /// <summary>A puff's rim thins out on both sides of its size.</summary>
    const float RimReach = 1.3f;

    readonly ParticleBatch _puffs = new();
    Colour _haze;

    public static bool IsSmoke(EffectLayer layer) => layer is { Shape: ParticleShape.Puff, Life.Least: > 2 };

    public void Add(in View view, in Particle puff)
    {
        var (position, _, size, colour, chance) = puff;
        var distance = Vector3.Distance(position, view.Eye);
        var nearness = Maths.InverseLerp(HazeBegins, HazeIsFull, distance / size);
        if (nearness > _haze.A)
            _haze = colour.WithAlpha(nearness);

        // It hides the same part of what is beyond it, but not the player's own fighter.
        var depth = Vector3.Dot(position - view.Eye, view.Rotation * Vector3.Forward);
        if (depth < LeastDepth)
            return;
        if (depth < ClearReach)
        {
            var stretch = Maths.Lerp(ClosestPuff, ClearReach, depth / ClearReach) / depth;
            (position, size) = (view.Eye + (position - view.Eye) * stretch, size * stretch);
        }

        _puffs.Add(ParticleShape.Puff, ParticleBatch.Stance.Facing, position, size * RimReach, default, colour, glow: 0, chance);
    }

    /// <summary>Has all that smoke is drawn with used once, without a trace in the picture.</summary>
    public void AddUnseen(Vector3 behindTheEye)
    {
        _puffs.Add(ParticleShape.Puff, ParticleBatch.Stance.Facing, behindTheEye, size: 0.01f, default, Colour.White, glow: 0);
        _haze = Colour.White.WithAlpha(0.0001f);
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
        var shader = gpu.Shader("haze").Use(shot.Frame);
        for (var i = 0; i < Sheets.Length; i++)
        {
            // It hides a part of what the nearer sheets let through.
            var nearer = i + 1 < Sheets.Length ? Sheets[i + 1].Share : 0;
            var cover = _haze.A * (Sheets[i].Share - nearer) / (1 - _haze.A * nearer);
            shader.Set("smoke", _haze.WithAlpha(cover).Rgba).Set("reach", new Vector4(Sheets[i].Reach));
            gpu.FillGrid();
        }

        _haze = default;
    }

    public void Dispose() => _puffs.Dispose();
}
