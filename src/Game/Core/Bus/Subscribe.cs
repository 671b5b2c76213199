namespace Zarvel.Game.Core;

/// <summary>Marks a public method with one parameter as the handler of that parameter's type. Overrides inherit the mark.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class Subscribe : Attribute;
