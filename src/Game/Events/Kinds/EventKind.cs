using BrastelApi.Happenings;

/// <summary>All that tells one kind of timed event from the others.</summary>
public abstract record EventKind
{
    public required QVEventType Type { get; init; }

    public required SlideType Page { get; init; }

    /// <summary>The picture of the kind itself; its events may have others.</summary>
    public string Emblem { get; init; } = "";

    /// <summary>Null for a kind that doesn't stand among the events, and has a way of its own.</summary>
    public EventUnlock? Unlock { get; init; }

    /// <summary>Its matches, as the rules for adverts see them.</summary>
    public InterstitialGameType Advert { get; init; }

    /// <summary>Says that it ends soon.</summary>
    public LocalNotificationType EndReminder { get; init; }

    /// <summary>What its matches wear.</summary>
    public EventDisplaySettings MatchLook { get; init; } = new();

    /// <summary>The look of the popup that closes it.</summary>
    public required PopupTypes Ending { get; init; }

    /// <summary>Keeps its happenings and the player's progress in them.</summary>
    public abstract MatchEventMethods Events { get; }

    /// <summary>The button that leads from a match's result to its page.</summary>
    public abstract (string Term, string Sign) WayBack { get; }

    public abstract bool HasRules(EventConfigurationBase rules);

    public abstract string PictureOf(EventConfigurationBase rules);

    /// <summary>The ground of its picture.</summary>
    public abstract Fill SkyOf(EventConfigurationBase rules);

    /// <param name="isOver">The page only shows how it ended.</param>
    public abstract void Open(HappeningData happening, EventConfigurationBase rules, string fromLocation, bool fromHomeScreen, bool isOver);
}
