/*
 * Builds the scene object for one reward under two template paths, which differ only in the crown.
 * The picture, tile, text and clips placed in it are the same objects that IconRewardItem
 * receives, so its Initialize fills what is shown here.
 */
namespace Game.Rewards;

internal static class IconRewardLook
{
    public const string Reward = "Rewards/IconRewardItem";
    public const string Bonus = "Rewards/IconBonusItem";

    private const float Size = 58;

    [Template(Reward)]
    public static SceneObject Make() => Make(isBonus: false);

    /// <summary>With a small crown: the winner's share.</summary>
    [Template(Bonus)]
    public static SceneObject MakeBonus() => Make(isBonus: true);

    private static SceneObject Make(bool isBonus)
    {
        var picture = new Picture { TakesHits = false };
        var tile = new LetterTile { TakesHits = false };
        var amount = new Text { Font = Fonts.Button, ShrinkTo = 0.5f };
        var clips = new ClipPlayer(RewardClips.Arrive);
        // Picture and tile share this box, and IconRewardItem switches the tile on when there is
        // no picture.
        var icon = new SceneObject("Icon", Box.Sized(Size, Size, 0, 27))
        {
            new SceneObject("Picture") { picture },
            new SceneObject("Tile", Box.Inset(4, 2, 4, 6)) { tile },
        };
        // Added last, so the crown lies on top. It juts out 14 above the icon and 34 + 38 - 58 =
        // 14 to its right.
        if (isBonus)
        {
            icon.Add(new SceneObject("Crown", Box.At(34, -14, 38, 38)) { new Picture { Name = "objects/crown", TakesHits = false } });
        }

        return new SceneObject("Reward", Box.Sized(130, 112))
        {
            icon,
            new SceneObject("Amount", Box.Sized(130, 44, 0, -27)) { amount },
            clips,
            new IconRewardItem { Clips = clips, Icon = picture, Tile = tile, Amount = amount },
        };
    }
}
