/*
 * Builds the object that carries the toast's manager, and the toast itself. DailyTasksToastManager
 * shows the toast by the Template name and then calls Initialise on its controller. The controller
 * and the scene tree are given the same part instances, so what its Show method sets appears on
 * the toast.
 */
using Game.Home;

namespace Game.Rewards;

internal static class DailyTasksToastLook
{
    public const string Template = "Toasts/DailyTasks";

    [Template("Toasts/Managers/DailyTasks")]
    public static SceneObject MakeManager() =>
        new("DailyTasks") { new DailyTasksToastManager { SortSettings = new(ToastAlignment.Left, SortOrderType.AlwaysFirst) } };

    [Template(Template)]
    public static SceneObject Make()
    {
        var toast = new DailyTasksToastController
        {
            Parts = new ToastParts("objects/bullseye", showsTime: false),
            Count = new Chip { Font = Fonts.Small },
            Progress = ToastParts.ProgressRing(),
            Tick = House.Tick(Box.Sized(32, 32, 0, -38)),
            Alert = new Badge(),
        };
        return toast.Parts.Build(
            toast,
            new SceneObject("Progress") { toast.Progress },
            ToastParts.Pill("Count", toast.Count),
            toast.Tick,
            new SceneObject("Alert", Box.At(42, -12, 32, 32)) { toast.Alert });
    }
}
