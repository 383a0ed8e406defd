/// <summary>Repairs documents after they were merged. Each rule says whether it changed anything.</summary>
public static class QvUserStateValidation
{
    public static bool ValidatePrivateData(QvPrivateUserStateData data)
    {
        var changed = ValidateHighestPlayedVersion(data) | ValidateHandyHintData(data);
        data.Unlockables[QvPublicUserStateData.ClassicTileback] = true;
        return changed;
    }

    public static bool ValidatePublicData(QvPublicUserStateData data)
    {
        if (!string.IsNullOrEmpty(data.CurrentTileback)
            && UserStateUtil.Data.Unlockables.GetValueOrDefault(data.CurrentTileback))
        {
            return false;
        }

        Log.Info("<color=yellow>UserStateManager(VALIDATION): CurrentTileBack Empty, setting classic!</color>");
        var changed = data.CurrentTileback != QvPublicUserStateData.ClassicTileback;
        data.CurrentTileback = QvPublicUserStateData.ClassicTileback;
        return changed;
    }

    /// <summary>A version that can't be read counts as none.</summary>
    public static bool ValidateHighestPlayedVersion(QvPrivateUserStateData data)
    {
        var running = App.Current.Version;
        if (Version.TryParse(data.HighestPlayedGameVersion, out var highest)
            && (!Version.TryParse(running, out var current) || current <= highest))
        {
            return false;
        }

        data.HighestPlayedGameVersion = running;
        return true;
    }

    /// <summary>Gives each hint its counters, and moves those that settings have left without a tier.</summary>
    public static bool ValidateHandyHintData(QvPrivateUserStateData data)
    {
        var changed = false;
        foreach (var hint in GameData.Instance.ProgressionSettings.HandyHintSettingsList)
        {
            var last = hint.Tiers.Length - 1;
            if (!data.HandyHints.TryGetValue(hint.HintName, out var counters))
            {
                data.HandyHints[hint.HintName] = new() { ["currentValue"] = 0, ["currentLevel"] = 0 };
                changed = true;
            }
            else if (counters.GetValueOrDefault("currentLevel") is var level && (level > last || (level < 0 && hint.LoopLastTier)))
            {
                counters["currentLevel"] = hint.LoopLastTier ? last : -1;
                counters["currentValue"] = hint.LoopLastTier ? 0 : -1;
                changed = true;
            }
        }

        return changed;
    }
}
