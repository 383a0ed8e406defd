namespace Game.Tutorial;

/// <summary>Points at a button of the profile's menu, which the guide opens for that.</summary>
internal class ProfileMenuHint(string term, string tag, string awaited) : PointingHint(term, tag, awaited)
{
    public override bool CanBegin => base.CanBegin || IsInReach(TutorialTerms.TAG_AREA_HOME_PROFILE);

    public override IEnumerable<Wait?> Sequence()
    {
        if (Find.First<OwnPortraitButton>()?.Menu is { Object.Active: false } menu)
        {
            menu.Open();
        }

        return base.Sequence();
    }
}
