using System.Reflection;

namespace Zarvel.Game.Core;

/// <summary>One handler of one subscriber.</summary>
abstract class EventHandler(object target, HandlerMethod method)
{
    public object Target => target;

    public HandlerMethod Method => method;

    public override string ToString() => $"{target}:{target.GetType().Name} [wrapper {method.Info}]";
}

/// <summary>A handler bound to its object as a typed delegate, so that posting boxes nothing.</summary>
sealed class EventHandlerGeneric<T>(object target, HandlerMethod method) : EventHandler(target, method)
{
    public readonly Action<T> HandleEvent = method.Info.CreateDelegate<Action<T>>(target);
}

/// <summary>A marked method of a class, ready to be bound to any of its objects.</summary>
sealed class HandlerMethod(MethodInfo info, Type eventType)
{
    readonly ConstructorInvoker _bind =
        ConstructorInvoker.Create(typeof(EventHandlerGeneric<>).MakeGenericType(eventType).GetConstructors()[0]);

    public MethodInfo Info => info;

    public EventHandler BindTo(object target) => (EventHandler)_bind.Invoke(target, this);
}

/// <summary>A class's handlers of one type of event.</summary>
sealed record HandlerGroup(Type EventType, HandlerMethod[] Methods);
