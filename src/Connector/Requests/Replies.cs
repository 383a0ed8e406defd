/*
 * Turns the answer to a request into a typed reply or an error. Receive first settles the
 * receiver, whichever way it goes; only a reply that could be read then goes on to the listeners
 * that Listen has filed. Both are called through Guard, which logs an exception and lets the next
 * call run.
 */
using Kov.Core.Utils;

namespace MorlenConnector;

/// <summary>Hears of every reply to a class of requests.</summary>
public delegate void ResponseListener(Type request, object response);

/// <summary>Reads replies and hands them to who asked and to who listens. None of them can disturb the others.</summary>
internal sealed class Replies
{
    /// <summary>
    /// Looked up by the exact class of the request, so a listener filed under a base class doesn't
    /// hear of its subclasses. One filed twice is called twice.
    /// </summary>
    private readonly Dictionary<Type, List<ResponseListener>> listeners = [];

    public void Listen(ResponseListener listener, Type[] requestClasses)
    {
        foreach (var requestClass in requestClasses)
        {
            if (!listeners.TryGetValue(requestClass, out var known))
            {
                listeners[requestClass] = known = [];
            }

            known.Add(listener);
        }
    }

    public void ClearListeners() => listeners.Clear();

    public void Receive<T>(RawRequest request, ExecuteResponse? transfer, Error? error, RequestReceiver<T>? receiver) where T : class, new()
    {
        if (transfer == null)
        {
            Answer(receiver, default, error);
            return;
        }

        T? reply;
        try
        {
            // An empty body counts as a reply with nothing in it: it becomes a fresh T without a
            // call to the deserializer.
            reply = transfer.Response.Body.Length == 0
                ? new T()
                : Morlen.DeserializeResponse<T>(transfer.Request.EncryptionKey, transfer.Request.EncryptionSalt, transfer.Response.Body);
        }
        catch (Exception)
        {
            CoreLogger.LogError($"An error occurred when deserializing a response body ({request.URI})");
            Answer(receiver, default, new ConnectorError("Failed to deserialize response body.", ConnectorErrorReason.DeserializationError));
            return;
        }

        Answer(receiver, reply, null);
        // A body that deserializes to null has reached the receiver as null without an error, but
        // listeners aren't told of it.
        if (request.RequestType != null && reply != null && listeners.TryGetValue(request.RequestType, out var known))
        {
            // Goes through a copy, since a listener may call Listen, and a list that grows while
            // it is enumerated throws.
            foreach (var listener in known.ToArray())
            {
                Guard(() => listener(request.RequestType, reply), "listener", listener);
            }
        }
    }

    private static void Answer<T>(RequestReceiver<T>? receiver, T? reply, Error? error)
    {
        if (receiver != null)
        {
            Guard(() => receiver(reply, error), "receiver", receiver);
        }
    }

    private static void Guard(Action call, string kind, Delegate callee)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            CoreLogger.LogError($"An error occured when executing a request {kind} ({callee.Method.DeclaringType?.Name}.{callee.Method.Name})");
            CoreLogger.LogError(error.ToString());
        }
    }
}
