namespace Zarvel.Engine;

/// <summary>Marks a plain field that a tree's text may set to a constant. Shared fields need no mark.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TreeValueAttribute : Attribute;
