/*
 * Keeps the dates of the player's resignations in the user state and answers from them whether a
 * random match has to wait. LogNow adds a date, AreOverLimit checks the list and ShowTimeRemaining
 * tells the wait; ResignCooldownUtils does the reckoning. The first two prune the list through
 * ForgetOld before they use it, so a mere question can also change and save it.
 */
namespace Global;

/// <summary>Who gives up too many matches against people has to wait for the next random one.</summary>
internal static class Resignations
{
    private static ResignCooldownSettings Settings => GameModel.getInstance().ResignCooldownSettings;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public static void LogNow()
    {
        // Below 1 nothing is tracked: no date is stored and no popup follows.
        if (Settings.TrackedResignationsPerPeriod < 1)
        {
            return;
        }

        var now = ServerTimeUtil.GetServerTime();
        Log.Info($"<color=cyan>[MatchController]:</color> Resignation logged at {now}");
        Data.ResignationDates.Add(new() { Date = now });
        ForgetOld();
        UserStateUtil.WriteDataToDiskAndServer(Data);
        ShowTimeRemaining();
    }

    public static bool AreOverLimit()
    {
        // Written only when pruning dropped something, and just to the disk, where LogNow also
        // tells the server.
        if (ForgetOld())
        {
            UserStateUtil.WriteDataToDisk(Data);
        }

        return ResignCooldownUtils.AreResignationsOverLimit(Settings, Data.ResignationDates);
    }

    /// <summary>Says nothing when nothing is left of the wait.</summary>
    public static void ShowTimeRemaining()
    {
        var remaining = ResignCooldownUtils.GetSuspensionTimeRemaining(Settings, Data.ResignationDates, ServerTimeUtil.GetServerTime());
        if (remaining > TimeSpan.Zero)
        {
            var (hours, minutes) = ResignCooldownUtils.ToHoursAndMinutes(remaining);
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("resignations_over_limit_popup_body", hours, minutes));
        }
    }

    private static bool ForgetOld()
    {
        Data.ResignationDates = ResignCooldownUtils.RemoveExpiredAndExcessResignations(
            Settings, Data.ResignationDates, ServerTimeUtil.GetServerTime(), out var hasForgotten);
        return hasForgotten;
    }
}
