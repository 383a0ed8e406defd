/*
 * Builds the part of the home screen that toasts need, without the rest of it: one column, three
 * managers with different sort settings and the container that ties them together. The constructor
 * puts it all into the running game, after which Show on a manager makes a toast and hands it over
 * for sorting.
 */
using Engine;
using Game.Home;

namespace Game.Tests.Popups;

/// <summary>A column of toasts with a manager for each way of sorting.</summary>
internal sealed class TestToasts
{
    public TestToasts(TestGame game)
    {
        Manager[] managers = [Right, ByDuration, First];
        game.Stage.Root.Add(new SceneObject("Toasts")
        {
            Column,
            managers.Select(manager => new SceneObject("Manager") { manager }),
            new ToastsContainer { LeftSideContainer = new SceneObject("Left"), RightSideContainer = Column, ToastManagers = managers },
        });
    }

    public SceneObject Column { get; } = new("Right");

    public Manager Right { get; } = new();

    public Manager ByDuration { get; } = new() { SortSettings = new(SortOrderType: SortOrderType.OrderByEventDuration) };

    public Manager First { get; } = new() { SortSettings = new(SortOrderType: SortOrderType.AlwaysFirst) };

    public sealed class Manager : ToastsManagerBase
    {
        /// <summary>
        /// Needs the container in the scene, since the new toast is placed in its right column.
        /// Passing null for left makes the sum null, so the toast gets the latest possible date and
        /// does not run out.
        /// </summary>
        public Toast Show(string id, TimeSpan? left, TimeSpan duration = default)
        {
            var toast = new Toast { Parts = new ToastParts("objects/trophy") };
            ToastsContainer.Instance!.RightSideContainer.Add(toast.Parts.Build(toast));
            // The toast gets its id and times before AddToast, so that the manager has them when
            // it sorts.
            toast.Initialise(id, ServerTimeUtil.GetServerTime() + left ?? DateTime.MaxValue, duration);
            AddToast(toast);
            return toast;
        }
    }

    public sealed class Toast : ToastControllerBase
    {
        /// <summary>
        /// Shows a test whether, and how often, the toast was told that its time is up.
        /// </summary>
        public int Expiries { get; private set; }

        public override void OnToastExpired() => Expiries++;
    }
}
