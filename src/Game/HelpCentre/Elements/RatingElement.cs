/*
 * Puts a question with two thumbs below an article. A click on either goes to Rate, which records
 * the answer, removes both thumbs and turns the question into thanks. A bad rating also counts as
 * a step towards support.
 */
namespace KovCenterTool;

/// <summary>Asks once whether an article helped.</summary>
public sealed class RatingElement : BaseElement
{
    public required TextElement Question { get; init; }

    public required LikeButton LikeButton { get; init; }

    public required LikeButton DislikeButton { get; init; }

    public string ArticleTitleText { get; set; } = "";

    public void Rate(bool wasUseful)
    {
        KovCenter.TrackCustomEvent("HelpCenterRating", [new("Article", ArticleTitleText), new("Liked", wasUseful.ToString())]);
        ShrinkAway(LikeButton);
        ShrinkAway(DislikeButton);
        Question.Localise("article_rating_thanks");
        if (!wasUseful)
        {
            // Turns the way to support on only if this step is at least the contact mode that
            // Browse was given.
            KovCenter.HelpCenter.Reach(SupportChatConfig.ContactUsMode.AfterMarkingAnswerUnhelpful);
        }
    }

    public override void ApplyTheme()
    {
        Question.Init();
        LikeButton.Init();
        DislikeButton.Init();
        BackgroundColor = Theme.TextBackgroundColor;
    }

    protected override void OnStart()
    {
        Question.Localise("article_rating_question");
        LikeButton.OnClick += () => Rate(true);
        DislikeButton.OnClick += () => Rate(false);
    }

    private static void ShrinkAway(LikeButton thumb)
    {
        // Turned off before the animation, so that a thumb can't be clicked again while it
        // shrinks.
        thumb.Button.Interactable = false;
        thumb.Object.ScaleTo(0, Motion.PopupOut).With(Ease.InCubic).Then(thumb.Hide);
    }
}
