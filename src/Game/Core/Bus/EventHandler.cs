using System.Reflection;

namespace Zarvel.Game.Core;

/// <summary>One handler of one subscriber.</summary>
abstract class EventHandler(object target, HandlerMethod method)
{
    public object Target => target;

    public HandlerMethod Method => method;

    public override string ToString() => $"{target}:{target.GetType().Name} [wrapper {method.Info}]";
}

sealed class EventHandlerGeneric<T>(object target, HandlerMethod method) : EventHandler(target, method)
{
    public Action<T> HandleEvent { get; } = method.Info.CreateDelegate<Action<T>>(target);
}

/// <summary>A marked method of a class, ready to be bound to any of its objects.</summary>
abstract class HandlerMethod(MethodInfo info)
{
    public MethodInfo Info => info;

    public static HandlerMethod For(MethodInfo info, Type eventType) =>
        (HandlerMethod)Activator.CreateInstance(typeof(Of<>).MakeGenericType(eventType), info)!;

    public abstract EventHandler BindTo(object target);

    sealed class Of<T>(MethodInfo info) : HandlerMethod(info)
    {
        public override EventHandler BindTo(object target) => new EventHandlerGeneric<T>(target, this);
    }
}

/// <summary>A class's handlers of one type of event.</summary>
sealed record HandlerGroup(Type EventType, HandlerMethod[] Methods);
