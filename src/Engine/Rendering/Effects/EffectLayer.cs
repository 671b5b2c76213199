namespace Zarvel.Engine;

/// <summary>Particles of one sort. Their ways are formulas of time, so they need no stepping and are smooth in any picture.</summary>
public sealed record EffectLayer
{
    /// <summary>Where particles fly: into the half ball above the ground, along it, or upwards within the spread.</summary>
    public enum Course { Out, Flat, Up }

    public required ParticleShape Shape { get; init; }
    public int Count { get; init; } = 1;

    /// <summary>The seconds within which they are born, evenly.</summary>
    public Spread Start { get; init; }

    public required Spread Life { get; init; }

    /// <summary>Half the width, by share of the life.</summary>
    public required Curve Size { get; init; }

    /// <summary>The share by which sizes differ.</summary>
    public float Vary { get; init; }

    public required Gradient Colour { get; init; }

    /// <summary>The share that adds light instead of covering.</summary>
    public float Glow { get; init; }

    /// <summary>They lie on the surface instead of facing the camera.</summary>
    public bool Flat { get; init; }

    public Course Way { get; init; }
    public float Spread { get; init; }

    /// <summary>The radius within which they start.</summary>
    public float From { get; init; }

    /// <summary>The height at which they start.</summary>
    public float Up { get; init; }

    public Spread Speed { get; init; }
    public float Drag { get; init; }
    public float Gravity { get; init; }

    /// <summary>A streak shows so many seconds of its way to either side.</summary>
    public float Length { get; init; }

    /// <summary>The particle with this number, or none if it is not alive so many seconds after the effect began.</summary>
    public Particle? Evaluate(int index, in PlayingEffect playing, float seconds)
    {
        var chance = new Chance(playing.Seed * 7919 + index * 104729 + Count * 31);
        var age = seconds - Start.At((float)index / Count);
        var lived = age / Life.At(chance.Next());
        if (lived is < 0 or >= 1)
            return null;

        var size = Size.Evaluate(lived) * (1 + Vary * (2 * chance.Next() - 1)) * playing.Scale;
        var (sin, cos) = float.SinCosPi(2 * chance.Next());
        var lowest = Way == Course.Up ? float.CosPi(Spread / 180) : 0;
        var rise = Way == Course.Flat ? 0 : float.Lerp(lowest, 1, chance.Next());
        var direction = new Vector3(cos, 0, sin) * MathF.Sqrt(1 - rise * rise) + Vector3.UnitY * rise;
        var start = (Way == Course.Out ? direction : new Vector3(cos, 0, sin)) * From * MathF.Sqrt(chance.Next()) + Vector3.UnitY * Up;

        var speed = Speed.At(chance.Next());
        var left = MathF.Exp(-Drag * age);
        var flight = Drag > 0 ? (1 - left) / Drag : age;
        var way = playing.Rotation * (start + direction * speed * flight) - Vector3.UnitY * (Gravity * age * flight / 2);
        var velocity = playing.Rotation * direction * speed * left - Vector3.UnitY * (Gravity * flight);
        return new Particle(playing.Position + way * playing.Scale, velocity * playing.Scale, size, Colour.Evaluate(lived), chance.Next());
    }

    /// <summary>The same row of numbers from 0 to 1 for the same seed.</summary>
    struct Chance(int seed)
    {
        uint _state = (uint)seed;

        public float Next()
        {
            _state = _state * 747796405 + 2891336453;
            var mixed = (_state >> (int)((_state >> 28) + 4) ^ _state) * 277803737;
            return ((mixed >> 22 ^ mixed) >> 8) / (float)(1 << 24);
        }
    }
}
