/*
 * Keeps a list of bound handlers for each event type and calls them in turn when an event is
 * posted. Register appends a subscriber's handlers as AttributeHandlerFinder groups them, and
 * UnRegister finds them again by subscriber reference and cached HandlerMethod. The lists hold
 * strong references, so a registered subscriber stays reachable through them.
 */
using System.Runtime.CompilerServices;

namespace Zarvel.Game.Core;

/// <summary>The lists of handlers behind <see cref="ZarvelEventBus"/>, one for each type of event.</summary>
sealed class EventBus
{
    readonly Dictionary<Type, List<EventHandler>> _handlersByType = [];

    public void Register(object subscriber)
    {
        foreach (var group in AttributeHandlerFinder.FindAllHandlers(subscriber))
        {
            if (!_handlersByType.TryGetValue(group.EventType, out var handlers))
                _handlersByType[group.EventType] = handlers = [];
            foreach (var method in group.Methods)
                handlers.Add(method.BindTo(subscriber));
        }
    }

    public void UnRegister(object subscriber)
    {
        foreach (var group in AttributeHandlerFinder.FindAllHandlers(subscriber))
        {
            if (HandlersHolding(subscriber, group) is not { } handlers)
            {
                Log.Error($"missing event handlers for an annotated method. Is {subscriber} registered?");
                continue;
            }

            // HandlersHolding has found every method of the group, so IndexOf cannot give -1 here.
            // Only the first match goes: after two registrations, one remains.
            foreach (var method in group.Methods)
                handlers.RemoveAt(IndexOf(handlers, subscriber, method));
        }
    }

    public bool IsObjectRegistered(object subscriber)
    {
        // One complete group is enough. A class without handlers gives false, so
        // UnRegisterIfRegistered does nothing for it.
        foreach (var group in AttributeHandlerFinder.FindAllHandlers(subscriber))
        {
            if (HandlersHolding(subscriber, group) is not null)
                return true;
        }
        return false;
    }

    public void Post<T>(T message)
    {
        // T is the compile-time type: an event posted through a base type or interface reaches
        // only handlers of that type.
        if (!_handlersByType.TryGetValue(typeof(T), out var handlers))
            return;

        // The list may change under the loop: who joins meanwhile gets this event too.
        for (var i = 0; i < handlers.Count; i++)
        {
            // The unchecked cast holds because Register files each handler under the event type
            // its generic wrapper was built with.
            var handler = Unsafe.As<EventHandlerGeneric<T>>(handlers[i]);
            try
            {
                handler.HandleEvent(message);
            }
            catch (Exception error)
            {
                // A failing handler is logged, and the loop goes on to the rest.
                Log.Exception(error, handler);
            }
        }
    }

    /// <summary>The list of the group's event type, if it holds all of the subscriber's handlers of that type.</summary>
    List<EventHandler>? HandlersHolding(object subscriber, HandlerGroup group)
    {
        if (!_handlersByType.TryGetValue(group.EventType, out var handlers))
            return null;

        foreach (var method in group.Methods)
        {
            if (IndexOf(handlers, subscriber, method) < 0)
                return null;
        }
        return handlers;
    }

    static int IndexOf(List<EventHandler> handlers, object subscriber, HandlerMethod method)
    {
        for (var i = 0; i < handlers.Count; i++)
        {
            if (handlers[i].Target == subscriber && handlers[i].Method == method)
                return i;
        }
        return -1;
    }
}
