/// <summary>
/// Hints that come when a player has done something, or not, often enough. Each has tiers: counts after which it comes.
/// Those that point at things on the screen wait for the guide and neither count nor come yet.
/// </summary>
public sealed partial class TutorialManager
{
    private const string Value = "currentValue";
    private const string Level = "currentLevel";
    private const int Done = -1;

    private static readonly Dictionary<string, Action<PopupManager>> Popups = new()
    {
        [TutorialTerms.HINT_MAKE_WORDS] = popups => popups.ShowHintMakeWordsPopup(),
        [TutorialTerms.HINT_SUBMIT_WORDS] = popups => popups.ShowHintSubmitWordsPopup(),
        [TutorialTerms.HINT_MAKE_SWAPS] = popups => popups.ShowHintMakeSwapsPopup(),
        [TutorialTerms.HINT_QUINTLE] = popups => popups.ShowHintQuintlePopup(),
    };

    private string? pendingHintBehindPopup;

    /// <summary>A hint points at something now; hints in popups are popups like any other.</summary>
    public bool IsHandyHintRunning => CurrentHandyHintRunning != "";

    /// <summary>That hint's name; empty while there is none.</summary>
    public string CurrentHandyHintRunning { get; private set; } = "";

    private static ProgressionSettings Settings => GameData.Instance.ProgressionSettings;

    /// <summary>Counts towards a hint, or sets its count, and may show it.</summary>
    public void UpdateHandyHint(
        string hintName,
        int modifier,
        bool modifierSetsValueDirectly,
        bool checkShow,
        QvPrivateUserStateData data,
        Action<bool>? hintShownCallback = null)
    {
        if (!data.CompletedGameTutorial || Find(hintName, data) is not { } hint || IsOver(hint, hintName, data))
        {
            return;
        }

        var level = data.GetHandyHintData(hintName, Level);
        var value = modifierSetsValueDirectly || level < 0 ? modifier : data.GetHandyHintData(hintName, Value) + modifier;
        Store(hintName, data, value, level < 0 ? hint.Tiers.Length - 1 : level);
        if (checkShow)
        {
            CheckShowHandyHint(hintName, data, hintShownCallback);
        }
        else
        {
            hintShownCallback?.Invoke(false);
            UserStateUtil.WriteDataToDisk(data);
        }
    }

    /// <summary>Shows a hint when its count has reached its tier. Behind a popup it waits until that is closed.</summary>
    public void CheckShowHandyHint(string hintName, QvPrivateUserStateData data, Action<bool>? hintShownCallback = null)
    {
        if (!data.CompletedGameTutorial
            || Model.getInstance().CurrentEventConfig?.EventGameType == EventGameType.DailyChallenge
            || Find(hintName, data) is not { } hint
            || IsOver(hint, hintName, data)
            || PopupManager.Instance is not { } popups)
        {
            return;
        }

        var tier = Math.Clamp(data.GetHandyHintData(hintName, Level), 0, hint.Tiers.Length - 1);
        if (data.GetHandyHintData(hintName, Value) < hint.Tiers[tier])
        {
            hintShownCallback?.Invoke(false);
        }
        else if (popups.HasPopup && !hint.AllowDisplayOnPopups)
        {
            WaitForPopups(hintName, popups);
        }
        else
        {
            Popups[hintName](popups);
            var isLast = tier == hint.Tiers.Length - 1;
            var next = !isLast ? tier + 1 : hint.LoopLastTier ? tier : Done;
            Store(hintName, data, Math.Min(next, 0), next);
            hintShownCallback?.Invoke(true);
        }

        UserStateUtil.WriteDataToDisk(data);
    }

    public bool HandyHintCompleted(string hintName, QvPrivateUserStateData data) =>
        Find(hintName, data) != null && data.GetHandyHintData(hintName, Level) < 0;

    public bool HandyHintEnabled(string hintName, QvPrivateUserStateData data) => Find(hintName, data) != null;

    /// <summary>Lets a hint that is on screen end at once.</summary>
    public void SetFastForwardCurrentHint()
    {
    }

    private static void Store(string hintName, QvPrivateUserStateData data, int value, int level)
    {
        data.SetHandyHintData(hintName, Value, value);
        data.SetHandyHintData(hintName, Level, level);
    }

    private static bool IsOver(HandyHintSettings hint, string hintName, QvPrivateUserStateData data) =>
        !hint.LoopLastTier && data.GetHandyHintData(hintName, Level) < 0;

    /// <summary>The hint's settings, if it may be counted and shown.</summary>
    private static HandyHintSettings? Find(string hintName, QvPrivateUserStateData data) =>
        Settings.EnableHandyHints
        && Popups.ContainsKey(hintName)
        && data.HandyHints.ContainsKey(hintName)
        && Settings.HandyHintSettingsList.Find(hint => hint.HintName == hintName) is { Enabled: true } found
        && found.CompletionDependencies.TrueForAll(other => data.HandyHints.ContainsKey(other) && data.GetHandyHintData(other, Level) < 0)
            ? found
            : null;

    private void WaitForPopups(string hintName, PopupManager popups)
    {
        if (pendingHintBehindPopup == null)
        {
            pendingHintBehindPopup = hintName;
            popups.OnLastPopupDismissed += ShowPending;
        }
    }

    private void ShowPending(PopupTypes dismissed)
    {
        PopupManager.Instance?.OnLastPopupDismissed -= ShowPending;
        if (pendingHintBehindPopup is { } hintName)
        {
            pendingHintBehindPopup = null;
            CheckShowHandyHint(hintName, UserStateUtil.Data);
        }
    }
}
