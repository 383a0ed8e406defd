namespace Game.Tutorial;

/// <summary>What the current step waits for, what was reported since it began, and the hand that helps whoever hesitates.</summary>
internal sealed class StepProtocol
{
    private readonly TutorialConditions reported = new();
    private readonly TutorialConditions required = new();
    private Routine? hand;

    public bool IsMet => reported.CheckAgainstConditions(required);

    public bool OffersHand => hand != null;

    public bool Meets(TutorialConditions requirements) => reported.CheckAgainstConditions(requirements);

    /// <summary>Whoever does anything needs no hand in this step.</summary>
    public void Report(string id, string? meta)
    {
        reported.AddOrModifyCondition(id, meta);
        StopHand();
    }

    /// <summary>Only what is reported from now on counts.</summary>
    public void Require(string id, string? meta = null)
    {
        Clear();
        required.AddOrModifyCondition(id, meta);
    }

    public void Clear()
    {
        reported.ClearAllConditions();
        required.ClearAllConditions();
    }

    public void OfferHand(Routine routine)
    {
        hand?.Stop();
        hand = routine;
    }

    public void StopHand()
    {
        if (hand != null)
        {
            hand.Stop();
            hand = null;
            NpcGuideManager.getInstance().GuideHand.Disappear();
        }
    }
}
