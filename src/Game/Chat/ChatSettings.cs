namespace Global;

/// <summary>Who may chat. It comes with the remote settings.</summary>
public sealed class ChatSettings
{
    public bool ChatEnabled { get; set; }

    /// <summary>The player's own permission and the matches against the opponent are asked for.</summary>
    public bool LocalChatSettingEnabled { get; set; }

    /// <summary>Holds where there is no road of levels.</summary>
    public int ChatXPLevelRequired { get; set; }

    /// <summary>Matches against the same opponent; 0 or less for none.</summary>
    public int ChatRivalryMatchesRequired { get; set; } = -1;

    public int MessageHistoryLimit { get; set; } = 100;

    public string ChatUnlockKey { get; set; } = "UnlockChat";
}

/// <summary>Words in a message that somebody should have a look at.</summary>
public sealed class ChatAlertSettings
{
    public bool AlertsEnabled { get; set; }

    public List<string> AlertKeywords { get; set; } = [];
}
