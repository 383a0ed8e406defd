using Base;
using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>
/// The requests about rooms that are under way. Every caller gets an answer: one who asks for what is being asked
/// already shares that answer, and a reply that makes no sense becomes an error.
/// </summary>
internal sealed class RoomRequests(QueueExecutor executor)
{
    private readonly List<Asked> unanswered = [];

    /// <param name="take">Makes use of a good reply, once.</param>
    /// <param name="arrived">Hears of the reply or the error before anybody else.</param>
    public void Send<TReply, T>(
        Request<TReply> request, Func<TReply, T> take, Action<MorlenResult<T>>? callback, Action<Error?>? arrived = null)
        where TReply : class, new()
    {
        var api = request.GetAttribute();
        var text = api.allowDuplicate ? null : api.uri + WireJson.Write(request);
        var earlier = text == null ? null : unanswered.Find(other => other.Text == text);
        var asked = earlier ?? new Asked(text);
        asked.Arrived += arrived;
        asked.Answered += (value, error) => callback?.Invoke(new MorlenResult<T>(error == null ? (T?)value : default, error));
        if (earlier == null)
        {
            unanswered.Add(asked);
            executor.QueueRequest(
                api.persisted ? request.CountOnce() : request, (reply, error) => End(asked, error, () => take(reply ?? new())));
        }
    }

    /// <summary>What comes later for the player who has gone is not for the next one.</summary>
    public void GiveUp(string why)
    {
        foreach (var asked in unanswered.ToArray())
        {
            End(asked, new Error(why), () => null);
        }
    }

    private void End(Asked asked, Error? error, Func<object?> take)
    {
        if (!unanswered.Remove(asked))
        {
            return;
        }

        asked.Arrived.Raise("Rooms", error);
        object? value = null;
        try
        {
            value = error == null ? take() : null;
        }
        catch (Exception failure)
        {
            Log.Exception("Rooms", failure);
            error = new ConnectorError("could not use the answer: " + failure.Message, ConnectorErrorReason.DeserializationError);
        }

        asked.Answered.Raise("Rooms", value, error);
    }

    private sealed class Asked(string? text)
    {
        public string? Text => text;

        public Action<Error?>? Arrived { get; set; }

        public Action<object?, Error?>? Answered { get; set; }
    }
}
