/*
 * Requests the categories and shows a button for each, which leads to the sections of that
 * category. A single category goes straight to its sections. An empty answer in another language
 * switches the help centre to English and asks again. An error leaves a button that repeats the
 * request.
 */
namespace KovCenterTool;

/// <summary>The categories. A single one is skipped.</summary>
public sealed class HelpCenterMainViewController : ApiViewController<GetCategoriesResponse>
{
    public void ShowSections(HelpCenterViewModel model, bool setAsRootView)
    {
        var sections = Navigation.Push<HelpCenterSectionsViewController>(model);
        if (setAsRootView)
        {
            // As the root, the sections take the place of this screen, so going back does not end
            // at a list of one.
            Navigation.SetRootView(sections);
        }
    }

    protected override IFuture<GetCategoriesResponse> PerformRequest() => RequestManager.Instance.GetCategories();

    protected override void ReceivedContent(GetCategoriesResponse content)
    {
        var language = Localisation.GetCurrentLanguage();
        if (content.categories is [var only])
        {
            ShowSections(new HelpCenterViewModel(only, Model), setAsRootView: true);
        }
        else if (content.categories.Length > 0 || language == Language.EN_US)
        {
            ShowCategories(content.categories);
        }
        else
        {
            KovLogger.Log(
                $"Request Categories <color='#ff0000'>failed for {language}</color>. Will fallback to EN-US",
                nameof(RequestManager));
            // Has to come before the new request, which is meant to ask in English.
            Localisation.SetLanguage(Language.EN_US);
            RequestContent();
        }

        ShowFooter();
    }

    /// <summary>There is no screen to go back to, so this one says it itself and offers another try.</summary>
    protected override void ReceivedError(Exception error)
    {
        KovLogger.LogWarning(error.Message, this);
        Add<NothingElement>(Localisation.GetString("loading_error"));
        Add<CategoryButtonElement>(Localisation.GetString("try_again")).OnClick += RequestContent;
        ShowFooter();
    }

    private void ShowFooter()
    {
        // With 0, the default, no search is needed and the footer is there from the start. Any
        // higher number leaves it to the search results to show it.
        if (KovCenterSettings.MinSearchAttemptsToShowFooter == 0)
        {
            Navigation.FooterBar.Show(alwaysVisible: true);
        }
    }

    private void ShowCategories(CategoryModel[] categories)
    {
        Add<HeadElement>(Model.Name);
        foreach (var category in categories)
        {
            var button = Add<CategoryButtonElement>(category.name);
            button.ShowPicture(category.picture);
            // Each button keeps its own category, as the loop variable is new in each round.
            button.OnClick += () => ShowSections(new HelpCenterViewModel(category, Model), setAsRootView: false);
        }

        CacheId = Model.Id;
    }
}
