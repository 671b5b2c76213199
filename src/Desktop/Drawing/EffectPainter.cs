using static Zarvel.Desktop.ParticleBatch;

namespace Zarvel.Desktop;

/// <summary>Draws particles, decals, lines, beams and confetti.</summary>
sealed class EffectPainter(Gpu gpu, Motion motion) : IDisposable
{
    const float DecalLift = 0.012f;

    /// <summary>The share of its size by which a particle that faces the camera stays above the floor.</summary>
    const float FloorClearance = 0.9f;

    /// <summary>Particles fade near the camera, where a spark would cover much of the picture.</summary>
    const float UnseenWithin = 0.9f, FullFrom = 2;

    static readonly Colour[] Papers = [Colour.Hex(0xFFCB3D), Colour.Hex(0x55B4FF), Colour.Hex(0xF4EBD8), Colour.Hex(0xFF6B4A)];

    readonly SmokePainter _smoke = new(gpu);
    readonly ParticleBatch _squares = new();

    /// <summary>Uses the shaders of particles and smoke once, on specks behind the camera.</summary>
    public void Rehearse(Shot shot)
    {
        var behind = shot.View.Eye + shot.View.Rotation * Vector3.Back;
        _squares.Add(ParticleShape.Scrap, Stance.Facing, behind, size: 0.01f, default, Colour.White, glow: 0);
        _smoke.AddUnseen(behind);
        Flush(shot);
    }

    public void Paint(Shot shot)
    {
        foreach (var playing in Effects.Playing)
            AddEffect(shot, playing);
        foreach (var player in Scenes.Live<EffectPlayer>())
        {
            if (player.Playing is { } playing)
                AddEffect(shot, playing with { Position = motion.Of(player).Span[0].Position });
        }

        foreach (var billboard in Scenes.Live<Billboard>())
            AddBillboard(shot.View, billboard);
        foreach (var line in Scenes.Live<Line>())
            AddLine(line);
        foreach (var lamp in Scenes.Live<Lamp>())
            AddBeam(lamp);
        foreach (var confetti in Scenes.Live<Confetti>())
            AddConfetti(confetti, shot.Seconds);

        Flush(shot);
    }

    public void Dispose()
    {
        _smoke.Dispose();
        _squares.Dispose();
    }

    void Flush(Shot shot)
    {
        _smoke.PaintPuffs(shot);
        if (_squares.Count > 0)
        {
            Pass.SeeThrough();
            gpu.Shader("particle").Use(shot.Frame);
            _squares.Draw();
            _squares.Clear();
        }

        _smoke.PaintHaze(shot);
    }

    void AddEffect(Shot shot, in PlayingEffect playing)
    {
        var seconds = MathF.Max(0, shot.Seconds - playing.Began);
        var lift = DecalLift;
        foreach (var layer in playing.Effect.Layers)
        {
            if (seconds > layer.Start.Most + layer.Life.Most)
                continue;

            var first = _squares.Count;
            for (var i = 0; i < layer.Count; i++)
            {
                if (layer.Evaluate(i, playing, seconds) is { } particle)
                    AddParticle(shot, layer, particle, playing.Rotation * Vector3.Up, lift);
            }

            _squares.Sort(first, shot.View.Eye, nearestFirst: false);
            lift += DecalLift / 4;
        }
    }

    void AddParticle(Shot shot, EffectLayer layer, in Particle particle, Vector3 up, float lift)
    {
        var (position, velocity, size, colour, chance) = particle;
        if (layer.Flat)
        {
            // The holes of a wall go with it.
            colour = colour.WithAlpha(colour.A * (1 - shot.Cuts.FadedAt(position)));
            _squares.Add(layer.Shape, Stance.Lying, position + up * lift, size, up, colour, layer.Glow, chance);
            return;
        }

        position.Y = MathF.Max(position.Y, size * FloorClearance);
        colour = FadedIfNear(shot.View, position, colour);
        if (layer.Shape == ParticleShape.Streak)
            _squares.Add(layer.Shape, Stance.Stretched, position, size, velocity * layer.Length, colour, layer.Glow);
        else if (SmokePainter.IsSmoke(layer))
            _smoke.Add(shot.View, particle with { Position = position });
        else
            _squares.Add(layer.Shape, Stance.Facing, position, size, default, colour, layer.Glow, chance);
    }

    static Colour FadedIfNear(in View view, Vector3 position, Colour colour) =>
        colour.WithAlpha(colour.A * Maths.SmoothStep(UnseenWithin, FullFrom, Vector3.Distance(position, view.Eye)));

    void AddBillboard(in View view, Billboard billboard)
    {
        var (holder, position) = (billboard.SceneObject, motion.Of(billboard).Span[0].Position);
        var (stance, lift) = billboard.Flat ? (Stance.Lying, holder.Up * 2 * DecalLift) : (Stance.Facing, Vector3.Zero);
        var size = billboard.Size * holder.Scale.X;
        var colour = FadedIfNear(view, position, billboard.Colour);
        _squares.Add(billboard.Shape, stance, position + lift, size, holder.Up, colour, billboard.Glow);
    }

    void AddLine(Line line)
    {
        var points = line.Points;
        var start = line.StartColour ?? (line is Trail ? line.Colour.WithAlpha(0) : line.Colour);
        for (var i = 1; i < points.Count; i++)
        {
            var half = (points[i] - points[i - 1]) / 2;
            var colour = Colour.Lerp(start, line.Colour, (i - 0.25f) / (points.Count - 1));
            if (half != Vector3.Zero)
                _squares.Add(line.Shape, Stance.Stretched, points[i] - half, line.Width / 2, half, colour, line.Glow);
        }
    }

    void AddBeam(Lamp lamp)
    {
        if (lamp.Light is not { Beam: > 0, Aim: { } aim } light)
            return;

        var from = lamp.SceneObject.ToWorld(light.At);
        var half = (lamp.SceneObject.ToWorld(aim) - from) * 0.55f;
        var radius = half.Length() * 2 * float.TanPi(LampLight.Core * light.Cone / 180);
        _squares.Add(ParticleShape.Band, Stance.Cone, from + half, radius, half, lamp.Colour.WithAlpha(light.Beam * 2), glow: 1);
    }

    void AddConfetti(Confetti confetti, float seconds)
    {
        var top = confetti.SceneObject.Position;
        var newest = (int)(seconds * confetti.PerSecond);
        for (var scrap = newest - (int)(top.Y / confetti.Fall * confetti.PerSecond); scrap <= newest; scrap++)
        {
            // Steps by irrational shares spread the scraps evenly, and need no memory.
            var spot = new Vector3(Share(scrap * 0.7548777), Share(scrap * 0.618034), Share(scrap * 0.5698403)) - new Vector3(0.5f);
            var age = seconds - scrap / confetti.PerSecond;
            var (sin, cos) = MathF.SinCos(age * (4 + 3 * spot.Y) + scrap);
            var position = top + spot * confetti.Size + new Vector3(0.12f * sin, -age * confetti.Fall, 0);
            var axis = new Vector3(sin, 0.6f * cos, cos).Normalized;
            _squares.Add(ParticleShape.Scrap, Stance.Lying, position, 0.03f, axis, Papers[scrap & 3], 0);
        }

        static float Share(double value) => (float)(value - Math.Floor(value));
    }
}
