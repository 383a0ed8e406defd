/// <summary>Tells each piece of news once.</summary>
public sealed class WhatsNewController
{
    public static WhatsNewController Instance => World.Current.Get<WhatsNewController>();

    /// <summary>
    /// The list belongs to the player's state, so whoever changes it must write that state
    /// afterwards, as the methods below do.
    /// </summary>
    private static List<string> Seen => UserStateUtil.Data.UpdateNotesSeen;

    public static bool IsSettingOld(WhatsNewSettings entry) => entry.IsOver;

    public static bool SeenWhatsNewSetting(WhatsNewSettings entry) => Seen.Contains(entry.UpdateNotesID);

    /// <summary>Says whether a popup was queued.</summary>
    /// <param name="force">The first entry is shown, due or not.</param>
    public bool CheckShowWhatsNewPopup(bool force = false)
    {
        // The first match in the order of the settings wins. Force skips every test, including
        // whether the entry was seen.
        var entry = GetWhatsNewSettings().Find(entry => force || (entry.AllowShow && IsDue(entry)));
        if (entry != null && PopupManager.Instance is { } popups && !popups.HasPopupTypeActive(PopupTypes.WhatsNewPopup))
        {
            popups.ShowWhatsNewPopup(entry);
        }

        // True means that an entry was found, even if there was no popup manager or a news popup
        // was already open.
        return entry != null;
    }

    public void SaveDisplayedWhatsNewSettings(WhatsNewSettings entry) => MarkSeen([entry]);

    /// <summary>What was news before a player came is none to them.</summary>
    public void SaveDisplayedAllWhatsNewSettings() => MarkSeen(GetWhatsNewSettings().FindAll(IsDue));

    /// <summary>
    /// The disk is always written, the server only on request.
    /// </summary>
    public void ClearAllSeenIDs(bool writeToServer)
    {
        Seen.Clear();
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        if (writeToServer)
        {
            UserStateUtil.WriteDataToServer(UserStateUtil.Data);
        }
    }

    /// <summary>
    /// Clears out old ids whenever the settings change.
    /// </summary>
    internal static void Join(GameEvents game) => game.SettingsChanged += ClearOldSettingsFromSeenList;

    /// <summary>
    /// OfType drops null entries, so the other methods needn't test for them.
    /// </summary>
    private static List<WhatsNewSettings> GetWhatsNewSettings() =>
        [.. ClientProperties.Get<List<WhatsNewSettings?>>("WhatsNewSettings", []).OfType<WhatsNewSettings>()];

    /// <summary>
    /// AllowShow isn't part of this. Marking all news as seen therefore includes entries that are
    /// due but not yet allowed.
    /// </summary>
    private static bool IsDue(WhatsNewSettings entry) => entry.HasBegun && !entry.IsOver && !SeenWhatsNewSetting(entry);

    /// <summary>
    /// An id is added without a look for duplicates; RemoveAll later takes out every copy.
    /// </summary>
    private static void MarkSeen(List<WhatsNewSettings> entries)
    {
        Seen.AddRange(entries.Select(entry => entry.UpdateNotesID));
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
    }

    private static void ClearOldSettingsFromSeenList()
    {
        // An entry that is over is never due, seen or not, so its id needn't be kept. Ids that the
        // settings no longer mention stay in the list.
        var old = GetWhatsNewSettings().Where(IsSettingOld).Select(entry => entry.UpdateNotesID).ToHashSet();
        if (Seen.RemoveAll(old.Contains) > 0)
        {
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }
}
