/*
 * Builds the scene objects for campaign toasts and for the manager that holds them, each
 * registered under a template path. The toast templates differ only in what they hand to Make,
 * which does the assembling.
 */
using Game.Home;

namespace Game.Campaigns;

internal static class CampaignToastsLook
{
    [Template("Toasts/Managers/Campaigns")]
    public static SceneObject Manager() =>
        new("CampaignToasts") { new CampaignToastsManager { SortSettings = new(ToastAlignment.Left) } };

    [Template(CampaignFolders.Toasts + "Sunset")]
    public static SceneObject Sunset() => Make("", ShownTile.Make('A', Box.At(14, 11, 46, 46), 6, TileStyle.Named("Sunset")));

    [Template(CampaignFolders.Toasts + "Gift")]
    public static SceneObject Gift() => Make("objects/wrapped-gift");

    [Template(CampaignFolders.Toasts + "Chest")]
    public static SceneObject Chest() => Make("own/chest-gold-closed");

    [Template(CampaignFolders.Toasts + "Steps")]
    public static SceneObject Steps() => Make("own/step-token");

    [Template(CampaignFolders.Toasts + "Cards")]
    public static SceneObject Cards() => Make("own/card-pack-epic");

    /// <summary>
    /// The controller and the built object share one ToastParts, so the controller works on the
    /// very parts that are on the screen.
    /// </summary>
    private static SceneObject Make(string picture, params SceneObject[] things)
    {
        var parts = new ToastParts(picture);
        return parts.Build(new CampaignToastController { Parts = parts }, things);
    }
}
