/*
 * Takes raw pushes in ProcessMessage, drops repeats, finds the record class for the push type,
 * deserializes the payload once and calls the listeners registered for that class. Typed listeners
 * are wrapped in the untyped delegate, so both kinds share one list per class and are called in
 * the order of registration.
 */
using System.Text.Json;
using Base;
using Kov.Core.Utils;

namespace MorlenConnector;

public delegate void MessageListener(Type recordClass, ClientPushMessage message);

public delegate void GenericMessageListener<in T>(T message) where T : ClientPushMessage;

/// <summary>Hands pushes to those who listen for their kind, each message once however often it arrives.</summary>
public sealed class ClientPushHandler
{
    private const int RememberedIds = 100;

    private readonly Dictionary<Type, List<MessageListener>> listeners = [];
    /// <summary>
    /// Leads from a typed listener to the delegate that stands for it in the list, as only that
    /// delegate can be removed there.
    /// </summary>
    private readonly Dictionary<Delegate, MessageListener> wrappers = [];
    /// <summary>
    /// Newest first, so the oldest id is dropped from the end.
    /// </summary>
    private readonly LinkedList<string> recentIds = new();

    /// <summary>The service can be heard again after a break, in which pushes may have been lost.</summary>
    public event Action? Reconnected;

    public void TellOfReconnection() => Reconnected.Raise("[ClientPushHandler] reconnected");

    public void RegisterListener(Type recordClass, MessageListener listener)
    {
        if (!listeners.TryGetValue(recordClass, out var known))
        {
            listeners[recordClass] = known = [];
        }

        if (known.Contains(listener))
        {
            CoreLogger.LogError("Attempt to register already existing listener: " + listener.GetType().Name);
            return;
        }

        known.Add(listener);
    }

    public void DeregisterListener(Type recordClass, MessageListener listener) =>
        listeners.GetValueOrDefault(recordClass)?.Remove(listener);

    public void RegisterListener<T>(GenericMessageListener<T> listener) where T : ClientPushMessage
    {
        // The cast holds because the wrapper is registered under typeof(T), and messages are
        // deserialized as the class they are looked up by.
        MessageListener wrapper = (_, message) => listener((T)message);
        wrappers[listener] = wrapper;
        RegisterListener(typeof(T), wrapper);
    }

    public void DeregisterListener<T>(GenericMessageListener<T> listener) where T : ClientPushMessage
    {
        if (wrappers.Remove(listener, out var wrapper))
        {
            DeregisterListener(typeof(T), wrapper);
        }
    }

    public void ProcessMessage(string pushType, string? messageId, string payload)
    {
        if (IsDuplicate(messageId, payload))
        {
            CoreLogger.LogError("duplicate callback with the same payload: " + payload);
            return;
        }

        // A push type without a mapping is ignored silently, though its id has been remembered by
        // now.
        if (!ClientPushMessage.TypeMapping.TryGetValue(pushType, out var recordClass))
        {
            return;
        }

        // A payload of JSON null ends in the exception, which reaches the caller, unlike what a
        // listener throws.
        var message = (ClientPushMessage?)JsonSerializer.Deserialize(payload, recordClass, WireJson.Options)
            ?? throw new JsonException("The push is empty.");
        // The copy lets a listener register or deregister during the call; such a change counts
        // from the next message. The lookup is by exact class, so listeners for a base class are
        // not called.
        foreach (var listener in listeners.GetValueOrDefault(recordClass)?.ToArray() ?? [])
        {
            try
            {
                listener(recordClass, message);
            }
            catch (Exception error)
            {
                // One failing listener must not keep the message from the rest.
                CoreLogger.LogError(error.ToString());
            }
        }
    }

    /// <summary>
    /// Asking also remembers: the first call for an id gives false, a second one true while the id
    /// is still among the last 100.
    /// </summary>
    public bool IsDuplicate(string? messageId, string payload)
    {
        // Without a message id, the hash of the payload takes its place.
        var id = messageId ?? payload.GetHashCode().ToString();
        if (recentIds.Contains(id))
        {
            return true;
        }

        recentIds.AddFirst(id);
        if (recentIds.Count > RememberedIds)
        {
            recentIds.RemoveLast();
        }

        return false;
    }
}
