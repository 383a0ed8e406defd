namespace Game.SettingsPage;

internal static class UnblockPlayersLook
{
    [Template(SlidesScript.SLIDE_RES_DIR + nameof(SlideType.UnblockPlayers))]
    public static SceneObject Make()
    {
        var slide = new UnblockPlayersSlide
        {
            List = new ScrollList(new Column { Spacing = 12, Padding = new Edges(0, 8, 0, 24) }),
            LoadingPanel = Spinner.Make(Box.Sized(96, 96, 0, 200)),
            Nobody = House.Label("blocked_nobody", Box.At(24, 960, 702, 50), Fonts.Heading),
        };
        return PageLook.Make(
            slide,
            "settings_blocked_players",
            House.Label("blocked_description", Box.At(24, 168, 702, 40)),
            PageLook.Hill(),
            House.Picture("own/letter-bag-asleep", Box.At(265, 1030, 220, 220)),
            slide.Nobody,
            slide.LoadingPanel,
            new SceneObject("Blocked", Box.Inset(0, 224, 0, 0)) { slide.List });
    }

    public static SceneObject Row()
    {
        var row = new UnblockPlayerListItem
        {
            UserName = new Text { Font = Fonts.Subheading, Align = Align.Left },
            UnblockUserButton = Buttons.Quiet("blocked_unblock"),
            UserProfileButton = new Button { Kind = ButtonKind.Quiet, Icon = "signs/chart-bar-fill", IconSize = 32 },
            Unblocked = House.Label("blocked_unblocked", Box.At(400, 18, 210, 64), Fonts.Label),
        };
        row.UnblockUserButton.Font = Fonts.Name;
        row.Unblocked.Active = false;
        return new SceneObject("BlockedPlayer", Box.Sized(702, 104))
        {
            new Panel { Radius = Radii.ActionButton },
            new SceneObject("Name", Box.At(32, 0, 360, 104)) { row.UserName },
            row.Unblocked,
            new SceneObject("Unblock", Box.At(400, 18, 210, 64)) { row.UnblockUserButton },
            new SceneObject("Profile", Box.At(622, 18, 64, 64)) { row.UserProfileButton },
            row,
        };
    }
}
