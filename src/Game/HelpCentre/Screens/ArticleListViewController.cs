/*
 * Gives article screens their list of rows that unfold in place. ShowArticles fills the
 * collection, and Hide folds each row again before the screen goes.
 */
namespace KovCenterTool;

/// <summary>A screen of articles that open in place, and close when it is left.</summary>
public abstract class ArticleListViewController<T> : ApiViewController<T>
{
    /// <summary>
    /// Bodies and ratings lie in the same collection, each after its row, so the rows are picked
    /// out by type.
    /// </summary>
    protected IEnumerable<ArticleToggleElement> Rows => Collection.List.OfType<ArticleToggleElement>();

    public override void Hide()
    {
        foreach (var row in Rows)
        {
            row.HideBody();
        }

        base.Hide();
    }

    protected void ShowArticles(ArticleModel[] articles)
    {
        foreach (var article in articles)
        {
            var row = Add<ArticleToggleElement>(article.title);
            row.SetBodyText(article.body);
            Collection.Add(row.BodyTextElement).Add(row.RatingElement);
        }

        CacheId = Model.Id;
    }
}
