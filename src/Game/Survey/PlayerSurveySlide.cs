namespace Global.PlayerSurvey;

/// <summary>The survey: a greeting, the birth date, then the pages of questions.</summary>
public sealed class PlayerSurveySlide : SlideBase
{
    private readonly List<SurveyPage> pages = [];

    public required PageView ScrollSnap { get; init; }

    public required Button BackButton { get; init; }

    public required Button CloseButton { get; init; }

    public required IReadOnlyList<SurveySignupPage> SignupPages { get; init; }

    /// <summary>As it was when the page opened.</summary>
    public SurveyConfig Survey { get; } = GameData.Instance.SurveyConfig;

    public void Initialize()
    {
        foreach (var page in SignupPages)
        {
            page.Initialize();
            pages.Add(page);
        }

        foreach (var config in Survey.Pages)
        {
            var page = Templates.Make(PlayerSurveyUtil.PAGE_RES_DIR, ScrollSnap.Pages)!.Get<QuestionPage>()!;
            page.Initialize(config);
            page.InitRewards(config == Survey.Pages[^1] ? Survey.PlayerSurveyReward : null);
            pages.Add(page);
        }

        Turn(0);
    }

    /// <summary>A page is complete: on to the next, or to the thanks.</summary>
    public void MainButtonPress()
    {
        if (ScrollSnap.Current < pages.Count - 1)
        {
            Turn(ScrollSnap.Current + 1);
        }
        else if (pages.Find(page => !page.IsPageComplete()) is { } open)
        {
            Turn(pages.IndexOf(open));
        }
        else
        {
            Complete();
        }
    }

    /// <summary>Only the page that has come to rest answers, so that a double click can't skip one.</summary>
    internal bool IsShowing(SurveyPage page) =>
        Enabled && pages.IndexOf(page) == ScrollSnap.Current && ScrollSnap.Place == ScrollSnap.Current;

    internal void Leave()
    {
        Enabled = false;
        SlidesScript.getInstance().GoBack();
    }

    protected override void Wake()
    {
        SwipeEnabled = false;
        BackButton.Clicked += () => Turn(Math.Max(0, ScrollSnap.Current - 1));
        CloseButton.Clicked += Cancel;
    }

    protected override void Enable() => SlidesScript.getInstance().CloseSlidesOnPause = false;

    protected override void Disable() => SlidesScript.getInstance()?.CloseSlidesOnPause = true;

    private void Turn(int page)
    {
        ScrollSnap.GoTo(page);
        BackButton.Object.Active = page > 0;
    }

    private void Cancel()
    {
        if (Enabled)
        {
            Leave();
            AnalyticsInterface.Instance.OnPlayerSurveyCancel(ScrollSnap.Current);
        }
    }

    private void Complete()
    {
        // The prize waits in the document, so that it outlives a game that ends before the claim.
        UserStateUtil.InOneWrite(() =>
        {
            new SurveyResponseDataController(Survey.SurveyId).RecordSurveyResponses(Object.FindAll<ISurveyResponse>());
            if (Survey.PlayerSurveyReward is { } reward)
            {
                UserStateUtil.Data.UnclaimedMatchRewards.Add(reward.Clone());
            }

            PlayerSurveyUtil.Record(Survey, state => state.SurveyComplete = true);
        });
        PopupManager.Instance!.ShowPlayerSurveyOutroPopup(Survey.PlayerSurveyReward);
        Leave();
    }
}
