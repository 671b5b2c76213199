namespace Zarvel.Game.Combat;

/// <summary>A pair of probing rays, as a tool would describe and draw them.</summary>
public sealed record DetectionData(string Description, float DetectionAngle, float RighRayOffset, float LeftRayOffset, Colour GizmoColor);
