using Base;

namespace MorlenConnector;

/// <summary>How the player stands with the service.</summary>
public enum LoginState
{
    /// <summary>Not yet, or no longer.</summary>
    LoggedOut,

    /// <summary>This machine has no account, and nobody has been told so far.</summary>
    Unregistered,

    /// <summary>The player is asked to agree to a new account.</summary>
    Registering,

    /// <summary>The login failed, and is tried again.</summary>
    TurnedAway,

    /// <summary>For good.</summary>
    Banned,

    LoggedIn,

    /// <summary>The player has gone on in another game. What needs a login waits until they log in here again.</summary>
    PlayedElsewhere,

    /// <summary>The service demands a newer game. Nothing more is sent, and nothing leads out of here.</summary>
    Outdated,
}

/// <summary>Who is logged in, or what stands in the way.</summary>
public sealed class Login
{
    private double lastAnswer;

    public LoginState State { get; private set; }

    /// <summary>Known before the login too, from the last one; 0 for nobody.</summary>
    public long UserId { get; set; }

    /// <summary>Proves the login, and lasts as long.</summary>
    public string Session { get; private set; } = "";

    private bool LetsNobodyIn => State == LoginState.TurnedAway;

    public void MoveTo(LoginState next, string? session = null)
    {
        if (State == LoginState.Outdated)
        {
            return;
        }

        if (next != State)
        {
            Log.Info($"[Login] {State} -> {next}");
        }

        var letNobodyIn = LetsNobodyIn;
        (State, Session) = (next, session ?? "");
        if (LetsNobodyIn != letNobodyIn)
        {
            NoteLine(hasAnswered: true, Clock.Current.RealTime);
        }
    }

    /// <summary>Tells the game whether it has a connection. A service that lets nobody in is none to the player.</summary>
    /// <param name="askedAt">In real time. What was asked in an outage may be given up long after the line is back.</param>
    public void NoteLine(bool hasAnswered, double askedAt)
    {
        if (hasAnswered)
        {
            lastAnswer = Clock.Current.RealTime;
        }

        if (askedAt >= lastAnswer || hasAnswered)
        {
            App.Current.NetworkReachable = hasAnswered && !LetsNobodyIn;
        }
    }
}
