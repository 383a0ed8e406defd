namespace Global.PlayerSurvey;

/// <summary>One page of the survey, with the button that leads on.</summary>
public abstract class SurveyPage : SceneComponent
{
    public required Button MainButton { get; init; }

    protected PlayerSurveySlide Slide => Object.FindAbove<PlayerSurveySlide>()!;

    public virtual bool IsPageComplete() => true;

    public virtual void MainButtonPress()
    {
        if (IsPageComplete())
        {
            Slide.MainButtonPress();
        }
    }

    protected override void Wake() => MainButton.Clicked += () =>
    {
        if (Slide.IsShowing(this))
        {
            MainButtonPress();
        }
    };
}

/// <summary>A page that every survey begins with.</summary>
public abstract class SurveySignupPage : SurveyPage
{
    public virtual void Initialize() { }
}

public sealed class InformationPage : SurveySignupPage;
