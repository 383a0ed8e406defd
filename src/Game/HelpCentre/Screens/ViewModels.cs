/*
 * Carries what a screen needs to fill itself: the id to request by, the name for its heading, and
 * for a search the query.
 */
namespace KovCenterTool;

/// <param name="ParentModel">Of the screen that it was opened from.</param>
public record struct HelpCenterViewModel(long Id, string Name, string Description, IViewModel? ParentModel = null) : IViewModel
{
    public HelpCenterViewModel(CategoryModel category, IViewModel parent) : this(category.id, category.name, category.description, parent)
    {
    }
}

public record struct HelpCenterSearchResultViewModel(string Query, long Id, string Name, string Description = "") : IViewModel;
