namespace Game.Pages;

/// <summary>What full-screen pages share. Back button and balances lie over them, down to 84.</summary>
public static class PageLook
{
    /// <summary>Where content begins below the title.</summary>
    public const float Top = 186;

    internal const string Meadow = "own/home-ground";

    /// <summary>A page on the home screen's sky. Things are placed on the whole canvas.</summary>
    public static SceneObject Make(SlideBase slide, string? titleTerm, params IEnumerable<SceneObject> things)
    {
        var page = new SceneObject(slide.GetType().Name) { Ground() };
        if (titleTerm != null)
        {
            page.Add(new SceneObject("Title", Box.At(24, 90, 702, 80)) { new Text { Key = titleTerm, Font = Fonts.Title } });
        }

        page.Add(things);
        page.Add(slide);
        return page;
    }

    /// <summary>Sky and hills; nothing behind them can be pressed.</summary>
    public static SceneObject Ground() => new("Ground")
    {
        new Panel { Fill = Colours.HomeSky },
        new Picture { Name = Meadow, Fit = PictureFit.Cover },
    };

    /// <summary>A hill with daisies, for the foot of a page that has room there. It goes on far below, for tall windows.</summary>
    public static SceneObject Hill() => new("Hill", Box.At(0, 1140, Stage.Width, 694))
    {
        new Picture { Name = "own/page-hill", TakesHits = false, SnapsToPixels = true },
    };

    /// <summary>For a page that shows a back button of its own; it works by itself.</summary>
    public static SceneObject Back()
    {
        var button = Buttons.Sign("arrow-left-bold").Backwards();
        return new SceneObject("Back", Box.At(24, 22, 60, 60)) { button, new BackButton { Button = button } };
    }

    [Template(nameof(SlidesScript))]
    internal static SceneObject MakeStack()
    {
        var (pages, back) = (new SceneObject("Pages"), Back());
        back.Tag = TutorialTerms.TAG_AREA_BACK_BUTTON;
        return new SceneObject("Slides")
        {
            new Layer { Level = Levels.Page },
            pages,
            back,
            new SlidesScript { ScreenParent = pages, BackButton = back.Get<BackButton>()! },
        };
    }
}
