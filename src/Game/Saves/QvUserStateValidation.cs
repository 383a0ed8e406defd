/// <summary>Repairs documents after they were merged. Each rule says whether it changed anything.</summary>
public static class QvUserStateValidation
{
    private const int DaysThatOpponentsAreKept = 28;

    /// <summary>
    /// Joined with | and not ||, so that each rule runs even after an earlier one has reported a
    /// change. The result makes PlayerDocument store the document and send it to the service.
    /// </summary>
    public static bool ValidatePrivateData(QvPrivateUserStateData data)
    {
        var changed = ValidateHighestPlayedVersion(data)
            | ValidateUnlockablesData(data)
            | TileRewardUtil.ValidateGenericTileBuckets(data)
            | HintValidation.ValidateHandyHintData(data)
            | HintValidation.ValidateTutorialMigrationData(data);
        // Works on the records in SaveDataManager and saves them itself, so it has no part in the
        // result.
        ValidateUserVersusData();
        return changed;
    }

    public static bool ValidatePublicData(QvPublicUserStateData data) => ValidateLevel(data) | ValidateTileback(data) | ValidateMedals(data);

    /// <summary>A later version of the game has used the document.</summary>
    public static bool IsFromNewerGame(QvPrivateUserStateData data) =>
        Version.TryParse(data.HighestPlayedGameVersion, out var highest)
        && Version.TryParse(App.Current.Version, out var running)
        && highest > running;

    /// <summary>The two documents are written apart, so one of them may be behind.</summary>
    private static bool ValidateLevel(QvPublicUserStateData data)
    {
        // The private document decides. The old value is taken first, as the comparison needs it
        // after the overwrite: 6 shown with level 7 becomes 7 and reports a change.
        var (shown, level) = (data.PublicLevel, UserStateUtil.Data.CurrentLevel);
        data.PublicLevel = level;
        return shown != level;
    }

    /// <summary>The tiles in use must be the player's own.</summary>
    private static bool ValidateTileback(QvPublicUserStateData data)
    {
        var owner = UserStateUtil.Data;
        // With the whole catalogue, RewardUtil decides who owns the tiles. Otherwise the
        // document's own entry does, and an id without one counts as not owned.
        if (!string.IsNullOrEmpty(data.CurrentTileback)
            && (KnowsAllTiles(owner)
                ? RewardUtil.IsUnlockableAcquired(data.CurrentTileback, owner)
                : owner.Unlockables.GetValueOrDefault(data.CurrentTileback)))
        {
            return false;
        }

        Log.Info("<color=yellow>UserStateManager(VALIDATION): CurrentTileBack Empty, setting classic!</color>");
        data.CurrentTileback = QvPublicUserStateData.ClassicTileback;
        return true;
    }

    /// <summary>Games of before made two kinds of medals out of three when some were won on two machines apart.</summary>
    private static bool ValidateMedals(QvPublicUserStateData data)
    {
        var (medals, none) = (data.CollectionEventMedals, new QvPublicUserStateData().CollectionEventMedals);
        // Three zeros from a new document fill up a short array, and Take cuts a long one: [2, 1]
        // becomes [2, 1, 0], and of six numbers the first three stay.
        data.CollectionEventMedals = [.. medals.Concat(none).Take(none.Length)];
        return medals.Length != none.Length;
    }

    /// <summary>A version that can't be read counts as none.</summary>
    private static bool ValidateHighestPlayedVersion(QvPrivateUserStateData data)
    {
        // The version only ever goes up, so an older game leaves the mark of the newer one, on
        // which IsFromNewerGame and KnowsAllTiles depend.
        if (data.HighestPlayedGameVersion == App.Current.Version || IsFromNewerGame(data))
        {
            return false;
        }

        data.HighestPlayedGameVersion = App.Current.Version;
        return true;
    }

    /// <summary>Else what the catalogue lacks may be real, and is kept.</summary>
    private static bool KnowsAllTiles(QvPrivateUserStateData data) => GameData.Instance.RewardTable.IsWhole && !IsFromNewerGame(data);

    private static bool ValidateUnlockablesData(QvPrivateUserStateData data)
    {
        var table = GameData.Instance.RewardTable;
        var changed = false;
        // The filter itself adds the missing ids, as not owned, so the loop body sees just those.
        // This has to come before Complete, which indexes the entries directly.
        foreach (var tile in table.Unlockables.Where(tile => data.Unlockables.TryAdd(tile.UnlockableID, false)))
        {
            Repaired($"{tile.UnlockableID} does not exist in UnlockablesAndShards, adding it!");
        }

        table.Shards.ForEach(shard => changed |= data.Shards.TryAdd(shard.ConsumableID, 0));
        if (KnowsAllTiles(data))
        {
            Forget(data.Unlockables, table.Unlockables.Select(tile => tile.UnlockableID), "unlockable");
            Forget(data.Shards, table.Shards.Select(shard => shard.ConsumableID), "shard");
        }

        table.Unlockables.FindAll(tile => tile.ShardsToUnlock.Count > 0).ForEach(Complete);
        // Comes after the steps that may add the classic tile back as not owned or drop it as
        // unknown, because ValidateTileback falls back on it.
        data.Unlockables[QvPublicUserStateData.ClassicTileback] = true;
        return changed;

        void Forget<T>(Dictionary<string, T> held, IEnumerable<string> known, string what)
        {
            // ToList ends the reading of the keys before the first removal changes the dictionary.
            foreach (var id in held.Keys.Except(known).ToList())
            {
                held.Remove(id);
                Repaired($"Removed {what} '{id}' from UserState - does not exist in game DB!");
            }
        }

        // A tile back is owned exactly when all its cards are complete.
        void Complete(ProgressionRewardUnlockable tile)
        {
            var cards = tile.ShardsToUnlock.ConvertAll(shard => shard.ConsumableID);
            // With a threshold of 5, a count of 5 or 7 becomes -1, while 4 stays.
            foreach (var card in cards.Where(card => data.Shards[card] >= RewardUtil.GetShardThreshold(card, data)))
            {
                data.Shards[card] = -1;
                Repaired("Validated completed shard - " + card);
            }

            // Differs in two cases, and both end as owned. Complete cards unlock the tile back; a
            // tile back owned with cards at -1 and 2 gets both set to -1. Nothing is taken from
            // the player.
            if (data.Unlockables[tile.UnlockableID] != cards.TrueForAll(card => data.Shards[card] < 0))
            {
                data.Unlockables[tile.UnlockableID] = changed = true;
                cards.ForEach(card => data.Shards[card] = -1);
            }
        }

        void Repaired(string what)
        {
            Log.Info($"<color=yellow>UserStateManager(VALIDATION): {what}</color>");
            changed = true;
        }
    }

    /// <summary>Files old records of opponents under their ids, and forgets strangers who were last met long ago.</summary>
    private static void ValidateUserVersusData()
    {
        var saves = SaveDataManager.Instance;
        var records = saves.UserVersusInfos;
        // Old records, kept by name, move only while there are none by id. If two names share an
        // id, TryAdd keeps the first. The name was the key, so it is written into the record.
        if (records.Count == 0 && saves.VersusInfo.Count > 0)
        {
            foreach (var (name, record) in saves.VersusInfo.Where(old => records.TryAdd(old.Value.UserID, old.Value)))
            {
                record.Username = name;
            }
        }

        var limit = Clock.Current.LocalNow.AddDays(-DaysThatOpponentsAreKept);
        // Friends stay however long ago they played, and so does a record without a date, as
        // comparing null gives false. One last played exactly at the limit goes.
        foreach (var (id, _) in records.Where(record => !record.Value.IsFriend && record.Value.LastPlayedDate?.Date <= limit).ToList())
        {
            records.Remove(id);
            Log.Info($"<color=yellow>UserStateMethods(VALIDATION): Removed {id} from UserVersusInfos.</color>");
        }

        saves.SaveUserVersusInfos(records);
        // Emptied so that the move above can't bring forgotten strangers back once no records by
        // id are left.
        saves.SaveOldUserVersusInfos([]);
    }
}
