using Base;

/// <summary>Guides new players. There are no chapters yet: screens may report to it and ask it, and nothing runs.</summary>
public sealed class TutorialManager
{
    public static TutorialManager Instance => World.Current.Get<TutorialManager>();

    public bool TutorialRunning => false;

    public bool IsHandyHintRunning => false;

    /// <summary>Set by the end screen of a match.</summary>
    public bool LastMatchWon { get; set; }

    /// <summary>Tells what the player just did, which the current step may be waiting for.</summary>
    public void AddOrModifyCurrentStepConditions(string id, string? meta = null)
    {
    }

    /// <summary>Counts towards a hint, or sets its count, and may show it.</summary>
    public void UpdateHandyHint(
        string hintName,
        int modifier,
        bool modifierSetsValueDirectly,
        bool checkShow,
        QvPrivateUserStateData data,
        Action<bool>? hintShownCallback = null)
    {
    }

    public void CheckShowHandyHint(string hintName, QvPrivateUserStateData data, Action<bool>? hintShownCallback = null)
    {
    }

    public bool HandyHintCompleted(string hintName, QvPrivateUserStateData data) => false;

    public bool HandyHintEnabled(string hintName, QvPrivateUserStateData data) => false;

    /// <summary>Lets a hint that is on screen end at once.</summary>
    public void SetFastForwardCurrentHint()
    {
    }
}
