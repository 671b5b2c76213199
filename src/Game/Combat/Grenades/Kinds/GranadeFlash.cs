namespace Zarvel.Game.Combat;

/// <summary>A decoy: it goes off with a bang and does nothing else.</summary>
public sealed class GranadeFlash : GranadeBase;
