/*
 * Builds banners from a ground, a text term and a button set on a BannerLook, to which Build adds
 * the component and the pictures. The component decides what a click does; the pictures only
 * decorate. Just the lost streak's card has texts that wait for its component's Init.
 */
namespace Game.Home;

/// <summary>Banners that are a picture and two lines.</summary>
internal static class PlainBannersLook
{
    /// <summary>
    /// The tiles are 62 wide and stand 67 apart, which leaves gaps of 5; the outer two tilt by 8 in
    /// opposite directions.
    /// </summary>
    [Template(BannerLook.Folder + "QuickStartBanner")]
    public static SceneObject QuickStart() => new BannerLook("own/banner-quick-start", "banner_quick_start", BannerLook.Play()).Build(
        new QuickStartBanner(),
        House.Picture("objects/high-voltage", Box.At(92, 10, 84, 84)),
        ShownTile.Make('G', Box.At(34, 94, 62, 62), 8),
        ShownTile.Make('O', Box.At(101, 100, 62, 62)),
        ShownTile.Make('!', Box.At(168, 94, 62, 62), -8));

    /// <summary>
    /// The fox spans 76 to 188 and so overlaps both neighbours by 38, as they end at 114 and begin
    /// at 150.
    /// </summary>
    [Template(BannerLook.Folder + "InviteFriends")]
    public static SceneObject InviteFriends() =>
        new BannerLook("own/banner-invite", "banner_invite", BannerLook.Quiet("user-plus-fill")).Build(
            new InviteFriendsBanner(), Face("panda", 22, 60, 92), Face("rabbit-face", 150, 60, 92), Face("fox", 76, 28, 112));

    /// <summary>
    /// Three template names lead to this one look, so a change here shows under each of them.
    /// </summary>
    [Template(BannerLook.Folder + "CommunityBanner")]
    [Template(BannerLook.Folder + "CommunityBannerGA")]
    [Template(BannerLook.Folder + "FacebookPageBanner")]
    public static SceneObject FanPage() =>
        new BannerLook("own/banner-fan-page", "banner_fan_page", BannerLook.Quiet("arrow-square-out-bold")).Build(
            new UrlBanner { Url = ServicePages.AddressOf(ServicePages.Community) },
            House.Picture("objects/speech-balloon", Box.At(44, 18, 132, 132)),
            House.Picture("objects/red-heart", Box.At(82, 54, 56, 56)),
            House.Picture("objects/megaphone", Box.At(164, 88, 80, 80)));

    [Template(BannerLook.Folder + "DUZEPledgePlaceholder")]
    public static SceneObject Pledge() => new BannerLook("own/banner-promise", "banner_pledge", BannerLook.Quiet("caret-right-bold")).Build(
        new DUZEPledgeBanner(),
        House.Picture("objects/deciduous-tree", Box.At(12, 82, 78, 78)),
        House.Picture("objects/deciduous-tree", Box.At(180, 84, 72, 72)),
        House.Picture("objects/seedling", Box.At(74, 48, 120, 120)));

    [Template(BannerLook.Folder + "StreakLost")]
    public static SceneObject StreakLost()
    {
        // Both texts are placed on the card and also handed to the component, so that Init writes
        // to the ones on show.
        var days = new Text { Font = Fonts.Title };
        var word = new Text { Font = Fonts.Subheading };
        return new BannerLook("own/banner-streak-lost", "banner_streak_lost", BannerLook.Quiet("arrow-counter-clockwise-bold")).Build(
            new DailyChallengeStreakLostBanner { DaysString = days, DaysWord = word },
            House.Picture("objects/sun-behind-cloud", Box.At(14, 22, 128, 128)),
            new SceneObject("Days", Box.At(146, 40, 108, 66)) { days },
            new SceneObject("Word", Box.At(146, 100, 108, 36)) { word });
    }

    private static SceneObject Face(string name, float x, float y, float size) =>
        new("Face", Box.At(x, y, size, size)) { new Portrait { Name = name, Ring = 5 } };
}
