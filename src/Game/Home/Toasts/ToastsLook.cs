/*
 * Builds the left and right columns of toasts and makes every manager whose template name starts
 * with the managers' path, then hands all of them to one ToastsContainer.
 */
namespace Game.Home;

internal static class ToastsLook
{
    private const string Managers = "Toasts/Managers/";

    public static SceneObject Make()
    {
        // Mirrored on a width of 750: 668 + 74 leaves 8 on the right, as on the left.
        var (left, right) = (Side("Left", 8), Side("Right", 668));
        right.Tag = TutorialTerms.TAG_AREA_PROGRESSION_MIGRATION_EVENT_TOASTS;
        var managers = new SceneObject("Managers");
        foreach (var path in Templates.Names.Where(name => name.StartsWith(Managers, StringComparison.Ordinal)))
        {
            Templates.Make(path, managers);
        }

        return new SceneObject("Toasts")
        {
            left,
            right,
            managers,
            new ToastsContainer
            {
                LeftSideContainer = left,
                RightSideContainer = right,
                ToastManagers = [.. managers.FindAll<ToastsManagerBase>()],
            },
        };
    }

    private static SceneObject Side(string name, float x) => new(name, Box.At(x, 462, 74, 700)) { new Column { Spacing = 40 } };
}
