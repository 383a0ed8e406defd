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
            Manager.OnHintDismissed += Tidy;

            // A hint that gives way to a popup leaves no menu behind that nobody has asked for.
            void Tidy()
            {
                Manager.OnHintDismissed -= Tidy;
                if (menu.Alive() && menu.Object.Active)
                {
                    menu.Close();
                }
            }
        }

        return base.Sequence();
    }
}
