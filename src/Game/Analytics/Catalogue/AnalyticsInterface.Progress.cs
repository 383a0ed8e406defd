/*
 * Reports the player's progress: tutorial steps, levels, the progression road, achievements, daily
 * rewards and tasks, and the survey. A handler hands Send a name and a function that fills the
 * EventData, and tutorial steps and level-ups add an action that also informs the tracking API or
 * the milestones. Lists of rewards become numbered keys, counted from 0 by Each. Current level and
 * balances are read from shared player state when the values are filled in, so callers must update
 * that state first where the event is meant to show the new value.
 */
using Game.Analytics;
using Global.PlayerSurvey;
using Kov.Core.Tracking;

/// <summary>The first steps, levels, achievements, what each day brings, and the survey.</summary>
public sealed partial class AnalyticsInterface
{
    /// <summary>
    /// One of two base names, chosen by the progression road, with "_Instant" added when the player
    /// is pushed straight into a game: four names in all. It is worked out at each read, so a
    /// setting that changes during the tutorial splits the steps over two names.
    /// </summary>
    private static string TutorialName =>
        (GameData.Instance.UseProgressionRoad() ? "FramesProgressionOnboardingApr2023" : "NewOnboardingDec2022_Corrected")
        + (GameModel.getInstance().OnboardingSettings.PushToInstantGame ? "_Instant" : "");

    /// <summary>
    /// The step is reported twice, as an analytics event and through TrackingApi, and both must
    /// agree on name and step.
    /// </summary>
    public void OnTutorialStageCompleted(TutorialTerms.Section tutorialSection, string stepName, int subStep, int totalSteps) => Send(
        "TutorialFunnel",
        data => data
            .With("TutorialName", TutorialName)
            .With("TutorialSection", tutorialSection)
            .With("TutorialStepName", stepName)
            .With("TutorialStepValue", subStep)
            .With("TotalTutorialStepValue", totalSteps)
            .WithLevel(),
        () =>
        {
            Log.Info($"[Tutorial] {tutorialSection}: {stepName}, step {subStep}, {totalSteps} in all");
            // The section goes in both as its number and as its name, so renumbering or renaming
            // the enum's members changes what is tracked.
            TrackingApi.Tracktutorial_step_entered(TutorialName, (long)tutorialSection, tutorialSection.ToString(), subStep, stepName);
        });

    public void OnHandyHintShown(string hintName, int hintLevel, int hintValue) => Send("HandyHintShown", data => data
        .With("HintName", hintName).With("HintLevel", hintLevel).With("HintValue", hintValue).WithLevel());

    /// <summary>Called when the level is raised already.</summary>
    public void OnLevelUp(IReadOnlyList<EventReward> rewards) => Send(
        "LevelUp",
        data => data
            .With("NewLevel", State.CurrentLevel)
            .With("TotalCoins", Purse.Tickets.Amount)
            .With("TotalGems", Purse.Gems.Amount)
            .With("TotalDust", Purse.Coins.Amount)
            .WithNumbered(rewards),
        () => Milestones.ReachLevel(State.CurrentLevel));

    public void OnProgressionSlideOpened(bool openedFromLevelUp) =>
        Send("ProgressionSlideOpened", data => data.WithLevel().With("OpenedFromLevelUp", openedFromLevelUp));

    /// <summary>
    /// Rewards get keys by their place: the second one fills Reward_1_Currency, Reward_1_Amount and
    /// Reward_1_ItemID. A null list adds none. The claimed levels are joined into one text such as
    /// "1,2,3", which keeps them to a single key however many there are.
    /// </summary>
    public void OnProgressionRoadRewardsClaimed(ProgressionRoadTier tier, ProgressionRoadLevel level, QvPrivateUserStateData privateData) =>
        Send("ProgressionRoadRewardsClaimed", data => data
            .With("TierNum", tier.TierNum)
            .With("LevelNum", level.LevelNum)
            .With("LevelTotalXP", level.TotalExpRequired)
            .Each(
                level.Rewards,
                (all, reward, i) => all.WithReward(reward, $"Reward_{i}_Currency", $"Reward_{i}_Amount", $"Reward_{i}_ItemID"))
            .With("PlayerLevel", privateData.CurrentLevel)
            .With("PlayerTotalXP", privateData.TotalExp)
            .With("ClaimedLevels", string.Join(',', privateData.CashedOutLevels)));

    /// <summary>
    /// Reaching an achievement and collecting its reward are separate events with the same keys, so
    /// that the two can be compared.
    /// </summary>
    public void OnAchievementComplete(string statName, int statLevel, EventCurrencies currency, int amount) =>
        SendAchievement("AchievementComplete", statName, statLevel, currency, amount);

    public void OnAchievementCollected(string statName, int statLevel, EventCurrencies currency, int amount) =>
        SendAchievement("AchievementCollected", statName, statLevel, currency, amount);

    public void OnDailyRewardCollected(int rewardNumber, EventCurrencies currency, int amount, bool isDoubleButtonActive) =>
        Send("DailyRewardCollected", data => data
            .With("RewardNumber", rewardNumber)
            .With("Currency", currency)
            .With("Amount", amount)
            .WithLevel()
            .With("CouldHaveDoubled", isDoubleButtonActive));

    /// <summary>
    /// rewardAmount is the total after doubling, so half of it is the gain: 50 gives 25. The
    /// division is between whole numbers, so 51 gives 25 too.
    /// </summary>
    public void OnDoubleDailyReward(string rewardCurrency, int rewardAmount) => Send("DoubledDailyReward", data => data
        .With("RewardCurrency", rewardCurrency).With("Amount", rewardAmount).With("AmountGainedFromDoubling", rewardAmount / 2));

    public void OnDailyTasksPopupOpened(int alertBadgeNumber) =>
        Send("DailyTasksPopupOpened", data => data.With("AlertBadgeNumber", alertBadgeNumber));

    /// <summary>
    /// The number ends the key here, as in RewardCurrency_0, while the progression road puts it in
    /// the middle. The single reward of OnDailyTasksDailyRewardClaimed has no number at all.
    /// </summary>
    public void OnDailyTasksTaskClaimed(DailyTasksSettings.TaskRewards taskAndRewards) => Send("DailyTasksTaskClaimed", data => data
        .With("Task", taskAndRewards.TaskStatName)
        .With("TokenReward", taskAndRewards.TokenRewardAmount)
        .Each(
            taskAndRewards.Rewards,
            (all, reward, i) => all.WithReward(reward, $"RewardCurrency_{i}", $"RewardAmount_{i}", $"RewardID_{i}")));

    public void OnDailyTasksDailyRewardClaimed(EventReward reward) =>
        Send("DailyTasksDailyRewardClaimed", data => data.WithReward(reward, "RewardCurrency", "RewardAmount", "RewardID"));

    /// <summary>
    /// Covers both answers; DidRecover tells them apart, and the cost is reported even if the
    /// player declined.
    /// </summary>
    public void RecoverStreakDecision(bool didRecover, int dailyChallengeOldStreak, int dailyChallengeRePurchaseCount, int recoveryCost) =>
        Send("RecoverStreakDecision", data => data
            .With("DidRecover", didRecover)
            .With("CurrentStreak", dailyChallengeOldStreak)
            .With("RePurchaseCount", dailyChallengeRePurchaseCount)
            .With("RecoveryCost", recoveryCost));

    /// <summary>
    /// The text is built inside the function given to Send, so the answers are read, and the survey
    /// log written, when that function runs.
    /// </summary>
    public void OnPlayerSurveySubmit(
        string surveyId, IEnumerable<QuestionResponseData> responseData) => Send("PlayerSurveyResponse", data =>
    {
        // Answers become one text, for example "q1: 4, q2: yes". An empty sequence gives an empty
        // text, and the key is still added because With drops nulls alone.
        var responses = string.Join(", ", responseData.Select(response => $"{response.Key}: {response.Data}"));
        PlayerSurveyUtil.Tell("On Player Survey Submit. responseString: " + responses);
        return data.With("SurveyId", surveyId).With("Responses", responses);
    });

    public void OnPlayerSurveyCancel(int pageIndex)
    {
        PlayerSurveyUtil.Tell($"OnPlayerSurveyCancel, pageIndex: {pageIndex}");
        Send("PlayerSurveyCancelled", data => data.With("PageIndex", pageIndex));
    }

    public void OnPlayerSurveyPopupClosed()
    {
        PlayerSurveyUtil.Tell("OnPlayerSurveyPopupClosed");
        LogEvent("PlayerSurveyPopupClosed");
    }

    /// <summary>
    /// The one place that sets the keys for both achievement events. The reward is what the caller
    /// passes, not something looked up from the achievement.
    /// </summary>
    private void SendAchievement(
        string name, string statName, int statLevel, EventCurrencies currency, int amount) => Send(name, data => data
        .With("AchievementName", statName)
        .With("AchievementLevel", statLevel)
        .With("RewardCurrency", currency)
        .With("CurrencyAmount", amount)
        .WithLevel());
}
