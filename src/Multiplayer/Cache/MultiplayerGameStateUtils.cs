/*
 * Keeps parsed game states under the md5 text that came with them, and completes partly sent
 * states from held ones. Load answers from the cache, or parses and stores. MergeRoomStates starts
 * from the held state, lays the news over it and writes the result back into the refreshed room as
 * JSON. KeepOnly drops states that none of the given rooms refers to. The cache hangs on
 * World.Current, so all methods share it while that world is current.
 */
using Base;
using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>Parses each distinct game state once, and joins what the service sends to what is held.</summary>
public static class MultiplayerGameStateUtils
{
    private static Dictionary<string, IMultiplayerGameState> GameStateCache => World.Current.Get<Parsed>().ByMd5;

    public static void ClearCache() => GameStateCache.Clear();

    /// <summary>
    /// Without an md5 there is no key: the state is not kept, and the next Load parses again.
    /// </summary>
    public static void CacheGameState(string? md5Hex, IMultiplayerGameState state)
    {
        if (md5Hex != null)
        {
            GameStateCache[md5Hex] = state;
        }
    }

    public static IMultiplayerGameState? GetCachedGameState(string? md5Hex) =>
        md5Hex == null ? null : GameStateCache.GetValueOrDefault(md5Hex);

    public static IMultiplayerGameState ParseGameState(string json) => JsonMultiplayerGameState.FromJson(json);

    /// <summary>Makes the refreshed room's state whole. Empty payloads in it mean "unchanged".</summary>
    public static void MergeRoomStates(MultiplayerRoom cached, MultiplayerRoom refreshed)
    {
        // With no JSON sent, or nothing held to build on, the refreshed room stays as it came.
        if (refreshed.gameState is not { json: { } json } sent || Load(cached.gameState) is not { } held)
        {
            return;
        }

        var news = ParseGameState(json);
        var merged = new MutableMultiplayerGameState(held);
        // The held room's timestamp marks which commands the merged stack already has.
        MergeCommandInvocations(merged, news, cached.latestCommandInvocationTimestamp);
        MergeStates(merged, news);
        MergeParticipantStates(merged, news);
        // The JSON now holds the whole state while md5Hex stays as sent, so the md5 is a key here
        // and not a hash of this text.
        sent.json = new JsonMultiplayerGameState(merged).ToJson();

        // Read anew, or every state would keep all its forerunners alive. An unchanged one stays the same object.
        if (GetCachedGameState(sent.md5Hex) == null || sent.json != cached.gameState!.json)
        {
            CacheGameState(sent.md5Hex, ParseGameState(sent.json));
        }
    }

    /// <summary>
    /// Callers that come with the same cached md5 get the same object.
    /// </summary>
    internal static IMultiplayerGameState? Load(MultiplayerGameState? sent)
    {
        if (sent?.json == null)
        {
            return null;
        }

        var state = GetCachedGameState(sent.md5Hex) ?? ParseGameState(sent.json);
        CacheGameState(sent.md5Hex, state);
        return state;
    }

    /// <summary>The game may run for days, and every move makes a new state.</summary>
    internal static void KeepOnly(List<MultiplayerRoom> rooms)
    {
        // ToArray finishes the search through the keys before the first Remove changes the
        // dictionary.
        foreach (var unused in GameStateCache.Keys.Except(rooms.Select(room => room.gameState?.md5Hex ?? "")).ToArray())
        {
            GameStateCache.Remove(unused);
        }
    }

    private static void MergeCommandInvocations(MutableMultiplayerGameState merged, IMultiplayerGameState news, long newestHeld)
    {
        // Zero stands for no command held, so the stack is rebuilt from the news alone.
        if (newestHeld == 0)
        {
            merged.ClearCommandInvocationStack();
        }

        foreach (var invocation in news.CommandInvocationStack.EnumeratorFromTheBeginning())
        {
            // With 500 as the newest held, news at 400, 500 and 700 add only 700, so a command
            // that is sent again is not doubled.
            if (invocation.UtcTimeInMilliSeconds > newestHeld)
            {
                merged.MutableCommandInvocationStack.AddCommandInvocation(invocation);
            }
        }
    }

    private static void MergeStates(MutableMultiplayerGameState merged, IMultiplayerGameState news)
    {
        Take(merged.MutableState, news.State);
        Take(merged.MutableGenericState, news.GenericState);
    }

    private static void MergeParticipantStates(MutableMultiplayerGameState merged, IMultiplayerGameState news)
    {
        // Participants whom the news doesn't mention keep their held state.
        foreach (var sent in news.ParticipantStates.GetAllParticipantState())
        {
            var state = merged.MutableParticipantStates.GetMutableParticipantState(sent.UserId);
            Take(state.MutableState, sent.State);
            Take(state.MutableGenericState, sent.GenericState);
        }
    }

    private static void Take(IMutablePayload held, IPayload sent)
    {
        if (!sent.Empty)
        {
            held.SetByteArray(sent.GetByteArray());
        }
    }

    private static void Take(IMutableGenericPayload held, IGenericPayload sent)
    {
        if (!sent.Empty)
        {
            held.SetPayload(sent.GetPayloadDictionary());
        }
    }

    private sealed class Parsed
    {
        public Dictionary<string, IMultiplayerGameState> ByMd5 { get; } = [];
    }
}
