using BrastelApi.Happenings;

/// <summary>Rounds one after the other over a map.</summary>
public sealed class JourneysMatchEventMethods : EventMethodsBase
{
    public static JourneysMatchEventMethods Get() => World.Current.Get<JourneysMatchEventMethods>();

    /// <summary>The player's progress, made when it is missing.</summary>
    public MapProgressUserState GetCreateJourneysProgressUserState(HappeningData happening, bool writeMissingToServer) =>
        EventProgress.GetOrCreate(UserStateUtil.Data.JourneysProgressUserStates, happening, writeMissingToServer);
}
