/*
 * Lists the sections of the category whose id the model carries, a button for each. A click pushes
 * the articles screen with a model made from that section.
 */
namespace KovCenterTool;

/// <summary>The sections of a category.</summary>
public sealed class HelpCenterSectionsViewController : ApiViewController<GetSectionsResponse>
{
    public void ShowArticles(HelpCenterViewModel model) => Navigation.Push<HelpCenterArticlesViewController>(model);

    protected override IFuture<GetSectionsResponse> PerformRequest() => RequestManager.Instance.GetSections(Model.Id);

    protected override void ReceivedContent(GetSectionsResponse content)
    {
        Add<TitleElement>(Model.Name);
        foreach (var section in content.sections)
        {
            // The new model takes this screen's model as its parent, read at the click.
            Add<CategoryButtonElement>(section.name).OnClick += () => ShowArticles(new HelpCenterViewModel(section, Model));
        }

        CacheId = Model.Id;
    }
}
