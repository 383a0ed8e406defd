/*
 * Lets the player join the leaderboard of a happening with a score, and lists the happening rooms
 * the client knows. The constructor puts the instance into the current world, and Get takes it
 * from there, so a backend must have been made before Get can return one. Joining itself is done
 * by the base class; this class supplies the locale, the partition and the first player state, and
 * sorts the answer into failure, no room or success.
 */
using Base;
using Global;
using MorlenMultiplayer;
using MorlenMultiplayer.Happenings;

namespace Backend;

/// <summary>The leaderboards of happenings in which the player takes part.</summary>
public sealed class QvHappeningsBackend : HappeningsBackend<QvEventPlayerState, QvHappeningsRoom, Unused>
{
    public const string HAPPENING_GAME_TYPE = GameType.Happening;

    /// <summary>
    /// Asked anew at each join, so a change of language counts from the next join on.
    /// </summary>
    private readonly Func<LocaleUtil.LOCALE> playerLocale;

    public QvHappeningsBackend(MultiplayerMethods multiplayerMethods, Func<LocaleUtil.LOCALE> playerLocale) : base(multiplayerMethods)
    {
        this.playerLocale = playerLocale;
        World.Current.Set(this);
    }

    public static QvHappeningsBackend? Get()
    {
        var backend = World.Current.Find<QvHappeningsBackend>();
        if (backend == null)
        {
            Log.Error("QvHappeningsBackend is null");
        }

        return backend;
    }

    public List<QvHappeningsRoom> GetAllRooms() => getAllConnectedHappeningRooms(room => room.GameType == HAPPENING_GAME_TYPE);

    /// <summary>A failure is only logged.</summary>
    public void JoinHappeningRoomWithScore(HappeningRoomData data, int score, Action<QvHappeningsRoom>? onSuccess)
    {
        var happening = data.Happening;
        Log.Info($"[{GetType()}] Joining Leaderboard: Type - {happening.Type} Namespace - {data.Partition}\n"
            + $"Instance ID - {happening.Id}");
        var state = new QvEventPlayerState(score);
        JoinHappeningWithPlayerState(happening.Id ?? "", playerLocale().ToString(), data.Partition, state, null, answer =>
        {
            // The check must come first because Result throws until HasError has been called. An
            // answer can be free of errors and still carry no room, hence the second branch;
            // onSuccess runs only in the third.
            if (answer.HasError())
            {
                Log.Error($"[{GetType()}] Error while attempting to join a leaderboard, {answer.Error}");
            }
            else if (answer.Result is not { } room)
            {
                Log.Error($"[{GetType()}] Error while attempting to join a leaderboard, room returned is null. "
                    + "Check the registration period is setup correctly for this happening.");
            }
            else
            {
                onSuccess?.Invoke(room);
            }
        });
    }
}
