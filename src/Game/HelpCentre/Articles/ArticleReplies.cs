namespace KovCenterTool;

public class CategoryModel
{
    public long id { get; set; }

    public string name { get; set; } = "";

    public string description { get; set; } = "";

    /// <summary>A word for one of the game's pictures.</summary>
    public string? picture { get; set; }
}

public sealed class SectionModel : CategoryModel
{
    public long category_id { get; set; }
}

public sealed class ArticleModel : CategoryModel
{
    public long section_id { get; set; }

    public string title { get; set; } = "";

    /// <summary>HTML as it is sent; a text with marks once it has arrived.</summary>
    public string body { get; set; } = "";
}

public sealed class GetCategoriesResponse
{
    public CategoryModel[] categories { get; set; } = [];
}

public sealed class GetSectionsResponse
{
    public SectionModel[] sections { get; set; } = [];
}

public sealed class GetArticlesResponse
{
    public ArticleModel[] articles { get; set; } = [];
}

public sealed class SearchArticlesResponse
{
    public ArticleModel[] results { get; set; } = [];
}
