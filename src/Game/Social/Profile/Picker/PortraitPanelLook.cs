namespace Game.Social;

internal static class PortraitPanelLook
{
    private const float Large = 148;
    private const float Small = 116;
    private const float Step = 146;

    public static PortraitPanel Make()
    {
        var row = new SceneObject("Row", Box.Sized(0, 0, 0, 2));
        var panel = new PortraitPanel
        {
            Carousel = new ScrollSnapNew
            {
                ContentHolder = row,
                Spacing = Step - Large,
                SideBannerScaleFunction = (1 - Small / Large) / Step,
                SideBannerMinScaleFactor = Small / Large,
                SideBannerMaxTilt = 0,
                GlideSeconds = 0.25f,
            },
            UseAvatarButton = Buttons.Primary("profile_use_avatar"),
            ChoosePhotoButton = Buttons.Quiet("profile_choose_photo"),
        };
        _ = new SceneObject("Portraits", Box.Sized(PopupBuilder.Width, 538))
        {
            new SceneObject("Strip", Box.At(0, 24, PopupBuilder.Width, 200))
            {
                new Mask(),
                new Panel { Fill = Colours.SurfaceQuiet },
                panel.Carousel,
                row,
            },
            PickerLook.Answers(256, panel.UseAvatarButton, "ChoosePhoto", panel.ChoosePhotoButton, "image-fill"),
            panel,
        };
        return panel;
    }

    public static AvatarPickerBanner Banner(string name)
    {
        var chosen = new SceneObject("Chosen")
        {
            new SceneObject("Ring", Box.Inset(-7, -7, -7, -7))
            {
                new Panel
                {
                    Fill = SKColors.Transparent,
                    Radius = Radii.Pill,
                    Border = Colours.Claimable,
                    BorderWidth = 8,
                    TakesHits = false,
                },
            },
            new SceneObject("Rim", Box.At(106, 104, 54, 54)) { new Panel { Radius = Radii.Pill, TakesHits = false } },
            House.Tick(Box.At(110, 108, 46, 46)),
        }.Hidden();
        var area = new ClickArea();
        var banner = new AvatarPickerBanner
        {
            AvatarImage = new Portrait { TakesHits = false },
            SelectedCheckmark = chosen,
            Buttons = [area],
        };
        _ = new SceneObject(name, Box.Sized(Large, Large))
        {
            area,
            new SceneObject("Side", Box.Sized(Large, Large, 0, -11))
            {
                new Panel { Fill = Colours.SideLight, Radius = Radii.Pill, TakesHits = false },
            },
            new SceneObject("Face") { banner.AvatarImage },
            chosen,
            banner,
        };
        return banner;
    }
}
