/// <summary>Guides new players. There are no chapters yet, so screens may report to it and ask it, but nothing runs.</summary>
[Awaits(Feature.Tutorial, "never runs, drops conditions; pointing hints neither count nor come")]
public sealed partial class TutorialManager
{
    public static TutorialManager Instance => World.Current.Get<TutorialManager>();

    public bool TutorialRunning => false;

    /// <summary>A chapter or a pointing hint runs, so Escape and swipes lead nowhere.</summary>
    public bool IsGuiding => TutorialRunning || IsHandyHintRunning;

    /// <summary>Set by the end screen of a match.</summary>
    public bool LastMatchWon { get; set; }

    /// <summary>Tells what the player just did, which the current step may be waiting for.</summary>
    public void AddOrModifyCurrentStepConditions(string id, string? meta = null)
    {
    }
}
