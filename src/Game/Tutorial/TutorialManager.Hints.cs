/*
 * Counts what the player does towards named hints and shows a hint once its count is due.
 * UpdateHandyHint changes a count and may go on to CheckShowHandyHint, which shows the hint, holds
 * it back behind a popup or leaves it for later. DisplayHint runs the hint's sequence on the Hints
 * runner, and EndHint clears up after it, also when a popup, a new scene or a chapter cuts it
 * short. CurrentHandyHintRunning is the shared state: through IsGuiding it keeps a second hint
 * from being shown by its count.
 */
using Game.Tutorial;
using MatchMain;

/// <summary>Hints that come when a player has done something, or not, often enough. Each has tiers: counts after which it comes.</summary>
public sealed partial class TutorialManager
{
    private string? pendingHintBehindPopup;

    public event Action? OnHintDisplayed;

    public event Action? OnHintDismissed;

    public bool IsHandyHintRunning => CurrentHandyHintRunning != "";

    /// <summary>That hint's name; empty while there is none.</summary>
    public string CurrentHandyHintRunning { get; private set; } = "";

    internal bool FastForwardsCurrentHint { get; private set; }

    /// <summary>
    /// Made on first use and kept across scenes. It is a runner apart from Chapters, so StopAll in
    /// EndHint leaves a chapter's routines alone.
    /// </summary>
    internal SceneComponent Hints => field ??= Runner.Keep("Hints");

    private static bool AreHintsOn => GameData.Instance.ProgressionSettings.EnableHandyHints;

    /// <summary>Counts towards a hint, or sets its count, and may show it.</summary>
    public void UpdateHandyHint(
        string hintName,
        int modifier,
        bool modifierSetsValueDirectly,
        bool checkShow,
        QvPrivateUserStateData data,
        Action<bool>? hintShownCallback = null)
    {
        if (Countable(hintName, data) is not { } counter)
        {
            return;
        }

        counter.Count(modifier, modifierSetsValueDirectly);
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
        if (IsGuiding || Countable(hintName, data) is not { } counter || HandyHints.IsOutOfPlace(hintName, data))
        {
            return;
        }

        if (counter.IsBeyondItsTiers)
        {
            Warn(" currentLevel > tierValueMax... should not happen!");
            counter.Complete();
        }
        else if (counter.IsDue && PopupManager.IsPopupOpen && !counter.Settings.AllowDisplayOnPopups)
        {
            // There is one slot: the first hint held back keeps it, and later ones are not noted
            // until ShowPendingHint has emptied it.
            pendingHintBehindPopup ??= hintName;
        }
        else if (counter.IsDue && HandyHints.HasItsTarget(hintName))
        {
            DisplayHint(hintName);
            MatchHints.Remember();
            // Analytics gets the tier that was just reached, so this has to come before Advance.
            AnalyticsInterface.Instance.OnHandyHintShown(hintName, counter.Tier, counter.Value);
            counter.Advance();
            hintShownCallback?.Invoke(true);
        }
        else
        {
            // Not due, or due while its target is missing. The counter doesn't advance, so a later
            // check can still show the hint.
            hintShownCallback?.Invoke(false);
        }

        UserStateUtil.WriteDataToDisk(data);
    }

    public bool CheckHintValid(string hintName, QvPrivateUserStateData data) => HintCounter.Of(hintName, data) != null;

    public bool HintCompletionDependencyCheckPassed(HandyHintSettings settings, QvPrivateUserStateData data) =>
        settings.CompletionDependencies.TrueForAll(other => HandyHintCompleted(other, data));

    public bool HandyHintCompleted(string hintName, QvPrivateUserStateData data) => Valid(hintName, data)?.IsCompleted == true;

    public bool HandyHintEnabled(string hintName, QvPrivateUserStateData data) => Valid(hintName, data)?.Settings.Enabled == true;

    /// <summary>Whoever has done what a hint asks for never needs it again.</summary>
    public void OutgrowHint(string hintName, QvPrivateUserStateData data) => HintCounter.Of(hintName, data)?.Complete();

    /// <summary>Shows a hint whatever its count.</summary>
    public void DisplayHint(string hintName)
    {
        if (!AreHintsOn)
        {
            return;
        }

        Step.Clear();
        (CurrentHandyHintRunning, FastForwardsCurrentHint) = (hintName, false);
        if (HandyHints.SequenceOf(hintName) is { } sequence)
        {
            // Ending is an iterator, so EndHint runs when the runner gets past the last move, not
            // when Concat is called. Without it a finished hint would go on counting as running
            // and block the next.
            Hints.Run(sequence.Concat(Ending()));
        }
        else
        {
            CurrentHandyHintRunning = "";
        }

        OnHintDisplayed.Raise("[TutorialManager] hint displayed");

        IEnumerable<Wait?> Ending()
        {
            EndHint();
            yield break;
        }
    }

    /// <summary>Lets a hint that is on screen end as if the player had done what it asks for.</summary>
    public void SetFastForwardCurrentHint() => FastForwardsCurrentHint |= IsHandyHintRunning;

    private static void Warn(string what) => Log.Info($"[TutorialManager]:<color=red>{what}</color>");

    private static HintCounter? Valid(string hintName, QvPrivateUserStateData data)
    {
        var counter = HintCounter.Of(hintName, data);
        if (counter == null)
        {
            Warn($"Handy Hint {hintName} invalid!");
        }

        return counter;
    }

    private HintCounter? Countable(string hintName, QvPrivateUserStateData data)
    {
        if (!AreHintsOn || !data.CompletedGameTutorial || HintCounter.Of(hintName, data) is not { IsOver: false } counter)
        {
            return null;
        }

        var obstacle = !counter.Settings.Enabled ? "disabled"
            : !HintCompletionDependencyCheckPassed(counter.Settings, data) ? "dependencies not completed"
            : null;
        if (obstacle != null)
        {
            Warn($" Handy hint {hintName} {obstacle}.");
        }

        return obstacle == null ? counter : null;
    }

    private void ShowPendingHint()
    {
        if (pendingHintBehindPopup is { } hintName)
        {
            // Emptied before the check, because CheckShowHandyHint may fill the slot again if
            // another popup is open by then. Emptying it afterwards would lose that hint.
            pendingHintBehindPopup = null;
            if (!HandyHints.IsSettled(hintName))
            {
                CheckShowHandyHint(hintName, Data);
            }
        }
    }

    private void YieldToPopup()
    {
        // This also holds when no hint runs and there is no counter to find; EndHint then does
        // nothing.
        if (HintCounter.Of(CurrentHandyHintRunning, Data) is not { Settings.AllowDisplayOnPopups: true })
        {
            EndHint();
        }
    }

    private void EndHint()
    {
        // Without this guard, a popup or scene change during a chapter would clear the chapter's
        // step and take its guide off the screen.
        if (IsHandyHintRunning)
        {
            // Cleared first, so handlers of OnHintDismissed already see that no hint is running.
            CurrentHandyHintRunning = "";
            Hints.StopAll();
            Step.Clear();
            Lesson.Leave();
            OnHintDismissed.Raise("[TutorialManager] hint dismissed");
        }
    }
}
