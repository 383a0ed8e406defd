using System.Globalization;
using Base;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;
using Service.Players;
using Service.Store;

namespace Service.Rooms;

/// <summary>Keeps whole matches of players, and plays them back as opponents for those who don't want to wait.</summary>
public static class Recordings
{
    private const int Candidates = 25;

    // Chance decides only within so many points: else the weakest of a small circle would always meet the others' best.
    private const int AsGood = 15;

    /// <summary>Whether the player's side of a duel is whole and may be played back.</summary>
    public static bool IsReady(Room room, long playerId) =>
        room.History.By(playerId, CommandName.SubmitQuality).Any()
        && !room.History.By(playerId, CommandName.DoNotRecord).Any()
        && DuelRules.HasSubmitted(room.History, playerId, DuelRules.MaxRounds(room.State) - 1);

    public static void Keep(Tables tables, Room room, long playerId)
    {
        var side = new MutableMultiplayerGameState(Room.Blank());
        foreach (var move in room.History.By(playerId, CommandName.JoinGame).Concat(room.History.By(playerId, CommandName.SubmitRound)))
        {
            side.MutableCommandInvocationStack.AddCommandInvocation(move);
        }

        var recording = new Recording
        {
            PlayerId = playerId,
            Pool = PoolOf(room.State.GameMetadata.ClientParameters.GetDictionary(), DuelRules.MaxRounds(room.State)),
            Quality = (long)DuelRatings.Total(room, playerId),
            Seed = room.Row.Seed!,
            Moves = new JsonMultiplayerGameState(side).ToJson(),
        };
        tables.Recordings.Add(recording, Limits.Recordings);
    }

    /// <summary>Somebody else's match of about that quality, with letters that the player doesn't know.</summary>
    public static Recording? Find(Tables tables, Dictionary<string, string> parameters, int rounds, long playerId)
    {
        var wish = RoomParameters.Parse<RecordingQualityPayload>(parameters.Needed(RoomParameter.Quality));
        var recipe = parameters.GetValueOrDefault(RoomParameter.BoardRecipe);
        var known = tables.Rooms.SeedsOf(playerId);
        return tables.Recordings
            .Around(PoolOf(parameters, rounds), wish.desiredQuality, wish.maxQualityDeviation, playerId, Candidates)
            .OrderBy(recording => Math.Abs(recording.Quality - wish.desiredQuality) + Luck.Current.Random.Next(AsGood))
            .FirstOrDefault(recording => !known.Contains(recording.Seed)
                && !tables.Blocks.Between(playerId, recording.PlayerId)
                && Moves.FitBoard(MovesOf(recording).By(recording.PlayerId, CommandName.SubmitRound), recipe));
    }

    /// <summary>Without a recording the player's own game brings the opponent: this service invents no players.</summary>
    public static Room Open(
        string template, Dictionary<string, string> parameters, Seat seat, Recording? recording, RoomSettings settings, long now)
    {
        parameters[RoomParameter.Seed] = recording?.Seed ?? Luck.Current.Random.Next().ToString(CultureInfo.InvariantCulture);
        if (recording == null)
        {
            parameters[RoomParameter.IsClientBotRoom] = "true";
        }

        var room = Duel.Open(template, GameType.Recorded, parameters, settings, now);
        room.Seats.Add(seat);
        if (recording != null)
        {
            var moves = MovesOf(recording).GetAllAvailableInvocations().ToList();
            room.Seats.Add(new Seat { PlayerId = recording.PlayerId, Standing = Standing.Recorded, ListedUntil = 0 });
            room.KeepStateOf(moves[0]);
            moves.ForEach(room.Append);
        }

        return room;
    }

    private static ICommandInvocationStack MovesOf(Recording recording) =>
        JsonMultiplayerGameState.FromJson(recording.Moves).CommandInvocationStack;

    private static string PoolOf(Dictionary<string, string> parameters, int rounds) => string.Join(
        '/',
        parameters.GetValueOrDefault(RoomParameter.Language) ?? parameters[RoomParameter.Namespace],
        parameters.GetValueOrDefault(RoomParameter.EventType),
        rounds,
        Secrets.KeyOf(parameters.GetValueOrDefault(RoomParameter.BoardRecipe) ?? ""));
}
