namespace Zarvel.Engine;

/// <summary>A burst of particles in layers, which are drawn in this order.</summary>
public sealed record Effect(EffectLayer[] Layers)
{
    /// <summary>The seconds until its last particle is gone.</summary>
    public float Seconds { get; } = Layers.Select(layer => layer.Start.Most + layer.Life.Most).DefaultIfEmpty().Max();
}
