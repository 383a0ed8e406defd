using BrastelApi.Happenings;

/// <summary>A kind of event that is played in matches of its own, and keeps the player's progress in a record each.</summary>
public abstract class MatchEventMethods(Type contentType, params string[] eventTypeIds) : EventMethodsBase(contentType, eventTypeIds)
{
    private static readonly TimeSpan KeptUnlisted = TimeSpan.FromDays(7);

    public HappeningData? GetActiveEventByEventType(QVEventType eventType) => GetActiveHappenings()
        .FirstOrDefault(happening => EventUtil.GetEventType(GetEventContent<EventConfigurationBase>(happening)) == eventType);

    /// <summary>The body names the event.</summary>
    public override (string Title, string Body) GetTranslatedNotificationTexts(
        HappeningData happening, HappeningsNotifications.Notification notification) =>
        (Texts.Get(notification.TitleKey), Texts.Get(notification.BodyKey, EventUtil.GetName(GetEventContent<EventConfigurationBase>(happening)!)));

    /// <summary>The record of that key, made and written when it is missing.</summary>
    protected static T GetOrCreate<T>(Dictionary<string, T> states, string key, HappeningData happening, bool writeMissingToServer)
        where T : MatchEventUserState, new()
    {
        if (states.TryGetValue(key, out var state))
        {
            return state;
        }

        states[key] = state = new T { EventName = $"{happening.Name} {happening.StartTimeUtc:u}" };
        if (writeMissingToServer)
        {
            UserStateUtil.WriteDataToDiskAndServer(Data);
        }
        else
        {
            UserStateUtil.WriteDataToDisk(Data);
        }

        return state;
    }

    protected override void LegacySetup()
    {
        foreach (var happening in GetAllEvents())
        {
            GetEventContent<EventConfigurationBase>(happening)?.SetUpForUseInGame();
        }
    }

    /// <summary>
    /// Forgets what the service hasn't listed for a week: for one visit the clock may have run ahead. An empty list is more
    /// likely a fault of the service than the end of all events, and deletes nothing.
    /// </summary>
    protected void DeleteExpired<T>(Dictionary<string, T> states, IReadOnlyCollection<string> currentIDs) where T : MatchEventUserState
    {
        if (currentIDs.Count == 0)
        {
            return;
        }

        var (now, playing, hasChanged) = (ServerTimeUtil.GetServerTime(), GameModel.getInstance().CurrentHappeningData?.Id, false);
        foreach (var (id, state) in states.ToList())
        {
            var isListed = currentIDs.Contains(id) || id == playing;
            if (isListed != (state.UnlistedSince == null))
            {
                state.UnlistedSince = isListed ? null : now;
                hasChanged = true;
            }

            if ((now - state.UnlistedSince)?.Duration() > KeptUnlisted)
            {
                Log.Info($"[{GetType().Name}]: Marking {state.EventName} for deletion");
                states.Remove(id);
                hasChanged = true;
            }
        }

        if (hasChanged)
        {
            UserStateUtil.WriteDataToDisk(Data);
        }
    }
}
