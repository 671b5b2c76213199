/*
 * Reflects over a subscriber's class for public instance methods marked Subscribe and groups them
 * by event type. The result is cached by class, so later calls return the same HandlerMethod
 * objects, and EventBus relies on that identity to find a registration again.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Zarvel.Game.Core;

/// <summary>Finds the handlers of a subscriber's class, once for each class: its own first, then those of its bases.</summary>
static class AttributeHandlerFinder
{
    static readonly ConcurrentDictionary<Type, HandlerGroup[]> Found = new();

    public static HandlerGroup[] FindAllHandlers(object subscriber) => Found.GetOrAdd(subscriber.GetType(), Search, subscriber);

    /// <summary>
    /// The subscriber serves only the error texts, since the cached result is shared by all objects
    /// of its class.
    /// </summary>
    static HandlerGroup[] Search(Type type, object subscriber) =>
    [
        .. type.GetMethods(BindingFlags.Instance | BindingFlags.Public)
            .Where(method => Attribute.IsDefined(method, typeof(Subscribe), inherit: true))
            .OrderByDescending(method => DepthOf(method.DeclaringType))
            .ThenBy(method => method.MetadataToken)
            .GroupBy(method => EventTypeOf(method, subscriber))
            .Select(group => new HandlerGroup(group.Key, [.. group.Select(method => new HandlerMethod(method, group.Key))])),
    ];

    static Type EventTypeOf(MethodInfo method, object subscriber) => method.GetParameters() switch
    {
        [] => throw new InvalidOperationException($"Method {method} in object {subscriber} is missing event parameter"),
        [{ ParameterType.IsByRef: false } only] when method.ReturnType == typeof(void) => only.ParameterType,
        _ => throw new InvalidOperationException($"Method {method} in object {subscriber} must take one event and return nothing."),
    };

    /// <summary>
    /// Object gives 1 and a class directly under it 2, so the descending order puts a derived
    /// class's handlers first.
    /// </summary>
    static int DepthOf(Type? type) => type is null ? 0 : 1 + DepthOf(type.BaseType);
}
