/*
 * Keeps one push connection open while a player is logged in and hands its messages to the game.
 * OnLogin and OnLogout only switch the subscription; the work happens in Update, which opens the
 * connection, empties it every frame and replaces it once it is over. Each message goes first to
 * the MessageReceived listeners, then to Receive, which passes client pushes to ClientPushHandler.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Listens to what the service says by itself while the player is logged in, and passes it on.</summary>
public sealed class FirebaseMessagingModule : BrastelMethods, IDisposable
{
    private const string Tag = "FirebaseMessagingModule";
    private const double ShortestPause = 0.25;
    private const double LongestPause = 5;

    private PushConnection? connection;
    private double connectedAt;
    private double pause = ShortestPause;
    private bool subscribed;
    /// <summary>
    /// Tells a first welcome from one after a gap: set when a connection ends or when a login
    /// replaces a running subscription, and overwritten by each OnLogin.
    /// </summary>
    private bool hadBreak;

    /// <summary>Every message as it came, before it is passed on.</summary>
    public event Action<PushMessage>? MessageReceived;

    public override void OnLogin(LoginResult loginResult)
    {
        // Must be read before Unsubscribe, which clears the flag. After a logout it is false, so
        // the next login counts as a fresh start and not as a reconnection.
        var isAgain = subscribed;
        Unsubscribe();
        Subscribe();
        hadBreak = isAgain;
    }

    public override void OnLogout(bool clearPersistence) => Unsubscribe();

    public void Subscribe() => subscribed = true;

    public void Unsubscribe()
    {
        subscribed = false;
        connection?.Dispose();
        connection = null;
    }

    public void Dispose() => Unsubscribe();

    public override void Update()
    {
        if (!subscribed || !QueueExecutor.IsLoggedIn)
        {
            return;
        }

        // Asked before the last messages are taken: one more could come between them and the end.
        var isOver = connection is { IsOver: true };
        while (connection != null && connection.TryTake(out var message))
        {
            MessageReceived.Raise($"[{Tag}] listener", message);
            Receive(message);
        }

        if (connection == null)
        {
            connectedAt = Clock.Current.RealTime;
            connection = QueueExecutor.ListenToPushes();
        }
        else if (isOver && Clock.Current.RealTime > connectedAt + pause)
        {
            // The pause runs from the moment of connecting, not from the end. Connections that
            // keep failing at once are retried after 0.25, 0.5, 1, 2, 4 and then 5 seconds; one
            // that held more than 5 seconds beyond the pause brings it back to 0.25.
            var wasGood = Clock.Current.RealTime > connectedAt + LongestPause + pause;
            pause = wasGood ? ShortestPause : Math.Min(2 * pause, LongestPause);
            if (connection.WasRefused)
            {
                // Any request finds out what is wrong with the session.
                QueueExecutor.QueueRequest(new RequestUpdateOnlinePresence());
            }

            (connection, hadBreak) = (null, true);
        }
    }

    private void Receive(PushMessage message)
    {
        if (message.messageId == PushMessage.Welcome && hadBreak)
        {
            ClientPushHandler.TellOfReconnection();
        }

        // Without data the first comparison is already unequal, so the two lines after it can use
        // data without a check.
        if (message.data?.GetValueOrDefault("morlen.type") != "morlen.client.push"
            || message.data.GetValueOrDefault("morlen.client.push.type") is not { } type
            || message.data.GetValueOrDefault("morlen.client.push.payload") is not { } payload)
        {
            return;
        }

        Utils.Log(Tag, $"received data push from firebase with type={type} and payload={payload}");
        try
        {
            ClientPushHandler.ProcessMessage(type, message.messageId, payload);
        }
        catch (Exception error)
        {
            // Caught here so that one bad payload doesn't keep Update from taking the messages
            // behind it.
            Utils.LogError(Tag, error);
        }
    }
}
