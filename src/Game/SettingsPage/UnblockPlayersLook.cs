/*
 * Builds the page of blocked players, and on demand one row of its list. Make lays out both states
 * of the page, with and without blocked players, and gives them to UnblockPlayersSlide, which
 * switches between them. Row is called by that slide for each user in the service's answer.
 */
using Default;
using Game.Home;

namespace Game.SettingsPage;

internal static class UnblockPlayersLook
{
    [Template(SlidesScript.SLIDE_RES_DIR + nameof(SlideType.UnblockPlayers))]
    public static SceneObject Make()
    {
        // The list and the spinner stay outside Somebody, so the slide can hide the spinner
        // without touching the description and the pictures.
        var slide = new UnblockPlayersSlide
        {
            List = new ScrollList(new Column { Spacing = 12, Padding = new Edges(0, 8, 0, 24) }),
            LoadingPanel = Spinner.Make(Box.Sized(96, 96, 0, 200)),
            Somebody = new SceneObject("Somebody")
            {
                House.Label("blocked_description", Box.At(24, 168, 702, 40)),
                PageLook.Hill(),
                House.Picture("own/letter-bag-asleep", Box.At(265, 1030, 220, 220)),
            },
            Nobody = Nobody(),
        };
        // The list starts at 224, 16 below the description, which ends at 168 + 40 = 208.
        return PageLook.Make(
            slide,
            "settings_blocked_players",
            slide.Somebody,
            slide.Nobody,
            slide.LoadingPanel,
            new SceneObject("Blocked", Box.Inset(0, 224, 0, 0)) { slide.List });
    }

    private static SceneObject Nobody()
    {
        var (island, back) = (NoCardsLook.Island(), new Button { Kind = ButtonKind.OnBlue, Font = Fonts.Answer, Text = { Key = "blocked_back", ShrinkTo = 0.7f } });
        (island.Box.Scale, island.Box.Y) = (new(0.855f), 249);
        // Closes the slides before it opens the friends tab, which would otherwise be left beneath
        // them. An instance that is missing is skipped.
        back.Clicked += () =>
        {
            SlidesScript.getInstance()?.CloseAllSlides();
            TabsScript.getInstance()?.Open(HomeTab.friends);
        };
        return new SceneObject("Nobody")
        {
            House.Star(150, 470, 34),
            House.Star(600, 450, 42),
            House.Star(560, 560, 26),
            island,
            House.Label("blocked_nobody", Box.At(75, 838, 600, 64), Fonts.PopupTitle),
            new SceneObject("Description", Box.At(95, 902, 560, 80)) { new Text { Key = "blocked_nobody_desc", Wraps = true, ShrinkTo = 0.8f } },
            new SceneObject("Back", Box.At(195, 1010, 360, 90)) { back },
        };
    }

    /// <summary>
    /// Returns a new row without a user; the caller must find its UnblockPlayerListItem and call
    /// Setup.
    /// </summary>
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
        // The label has the same box as the unblock button, so it stays hidden until the block is
        // lifted.
        row.Unblocked.Active = false;
        // From left to right the name ends at 392, the unblock button takes 400 to 610 and the
        // profile button 622 to 686, which leaves 16 of the 702.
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
