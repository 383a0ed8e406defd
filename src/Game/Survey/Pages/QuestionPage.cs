/*
 * Builds a page from a PageConfig and decides whether the player may leave it. Initialize makes
 * one Section for each config and keeps them in page order. A press of the main button, handled in
 * SurveyPage, calls IsPageComplete, which asks the sections and scrolls to the first open one.
 */
namespace Global.PlayerSurvey;

/// <summary>A page of sections from the survey's document.</summary>
public sealed class QuestionPage : SurveyPage
{
    private readonly List<Section> sections = [];

    public required ScrollView Scroll { get; init; }

    public required SceneObject SectionHolder { get; init; }

    public required SurveyRewardStrip RewardStrip { get; init; }

    public void Initialize(PageConfig pageConfig)
    {
        MainButton.Label = PlayerSurveyUtil.Words(pageConfig.ButtonLabelKey is { Length: > 0 } term ? term : "survey_button_continue");
        foreach (var config in pageConfig.Sections)
        {
            var section = Templates.Make(PlayerSurveyUtil.SECTION_RES_DIR, SectionHolder)!.Get<Section>()!;
            section.Initialize(config);
            sections.Add(section);
        }
    }

    /// <summary>
    /// PlayerSurveySlide passes the reward to the last page and null to the pages before it.
    /// </summary>
    public void InitRewards(EventReward? surveyReward) => RewardStrip.Initialize(surveyReward);

    /// <summary>The first section that lacks an answer says so, and comes into view.</summary>
    public override bool IsPageComplete()
    {
        // Find stops at the first open section, so the sections after it aren't asked and their
        // markers stay as they were.
        if (sections.Find(section => !section.IsSectionComplete()) is not { } open)
        {
            return true;
        }

        // The check has just switched a marker on, which changes the heights, so the layout must
        // be applied before Reveal can find the right place.
        Scroll.Content.Get<Layout>()!.Apply();
        Scroll.Reveal(open.RequiredHighlight);
        return false;
    }
}
