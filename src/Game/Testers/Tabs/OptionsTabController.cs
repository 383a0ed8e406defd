/*
 * Fills its list at Start with the options whose page matches Page, grouped by category in the
 * order in which the categories first come up. The two subclasses only name another page; the rest
 * is shared.
 */
using Game.Testers;

namespace KOV.Quintle.Debug;

/// <summary>Lists the options of one page, a card for each category.</summary>
internal class OptionsTabController : SceneComponent
{
    public required ScrollList Rows { get; init; }

    protected virtual string Page => PageAttribute.Options;

    protected override void Start() =>
        Rows.Show(DebugOptions.Current.All.Where(option => option.Page == Page).GroupBy(option => option.Category), OptionsLook.Card);
}

internal sealed class PopupTestTabController : OptionsTabController
{
    protected override string Page => PageAttribute.PopupTest;
}

internal sealed class ProgressionTabController : OptionsTabController
{
    protected override string Page => PageAttribute.Progression;
}
