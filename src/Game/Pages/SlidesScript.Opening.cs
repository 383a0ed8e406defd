using BrastelApi.Happenings;
using KOV.Framework.Resources;

namespace Global;

/// <summary>What the openers of all areas share.</summary>
public sealed partial class SlidesScript
{
    public const string SLIDE_RES_DIR = "Prefabs/Slides/";

    /// <summary>Opens a page that needs nothing over the open one, unless its kind is showing.</summary>
    public void ShowSlideNoInit(SlideType slideType)
    {
        if (!IsShowing(slideType))
        {
            InstantiateAndLoadScreen(TemplateOf($"{slideType}"), slideType, hideScreen: true);
        }

        BackButton.SetStandardColor();
    }

    /// <summary>Closes all pages and opens one of those that links can lead to.</summary>
    public void DisplaySlideFromType(SlideType slideType)
    {
        if (slideType == SlideType.CreateGame && (MatchController.IsNewcomer() || !MatchController.IsUnlocked()))
        {
            Log.Info("[SlidesScript] The player hasn't reached the choice of matches yet.");
        }
        else if (slideType is SlideType.CreateGame or SlideType.Settings or SlideType.UnblockPlayers
            or (>= SlideType.LinkDeviceMain and <= SlideType.LinkDeviceRecoverFromEmail))
        {
            CloseAllSlides();
            ShowSlideNoInit(slideType);
        }
        else if (slideType == SlideType.TilesHub)
        {
            CloseAllSlides();
            ShowTilesHub();
        }
    }

    public void CloseSlidesAndOpenEvent(HappeningData? happening, EventConfigurationBase? eventConfig, string fromLocation) =>
        Run(CloseAndOpen(happening, eventConfig, fromLocation));

    private static SceneTemplate TemplateOf(string name) =>
        ResourceController.Instance?.GetResource<SceneTemplate>(SLIDE_RES_DIR + name)
        ?? throw new InvalidOperationException($"There is no page '{name}'.");

    /// <summary>Opens a page over the open one, unless its kind is showing, and hands it what it needs.</summary>
    /// <param name="template">Its name below "Prefabs/Slides/"; by default that of the kind.</param>
    private void Show<T>(
        SlideType kind,
        Action<T>? initialise = null,
        Action<T>? loaded = null,
        bool showBackButton = true,
        bool snap = false,
        string? template = null) where T : SlideBase
    {
        if (!IsShowing(kind))
        {
            InstantiateAndLoadScreen(
                TemplateOf(template ?? $"{kind}"),
                kind,
                hideScreen: true,
                page => initialise?.Invoke(page.Get<T>()!),
                page => loaded?.Invoke(page.Get<T>()!),
                showBackButton,
                snap);
        }
    }

    private IEnumerable<Wait?> CloseAndOpen(HappeningData? happening, EventConfigurationBase? eventConfig, string fromLocation)
    {
        CloseAllSlides();
        while (!isEmpty)
        {
            yield return null;
        }

        MatchController.getInstance().SetEvent(eventConfig, happening);
        EventController.getInstance().EventPanelClicked(happening, eventConfig, fromLocation);
    }
}
