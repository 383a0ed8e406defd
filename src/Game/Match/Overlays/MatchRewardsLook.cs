/*
 * Builds the 702 by 260 panel of a match's rewards and passes its parts to MatchRewards, which
 * fills and switches them. The row of icons and the video button share one parent, so hiding that
 * takes both away and leaves the panel to the message, which lies beside it.
 */
namespace Game.Match.Overlays;

internal static class MatchRewardsLook
{
    [Template("Rewards/MatchRewards")]
    public static SceneObject Make()
    {
        var message = new Text { Wraps = true };
        var none = new SceneObject("NoRewards", Box.Inset(26, 20, 26, 20)) { message };
        var row = new SceneObject("Row", Box.At(26, 20, 650, 112)) { new Row { Along = Place.Middle, Spacing = 32 } };
        var watch = Buttons.Video("match_rewards_more_gems");
        var parent = new SceneObject("Rewards") { row, new SceneObject("WatchAd", Box.At(171, 148, 360, 84)) { watch } };
        return new SceneObject("MatchRewards", Box.Sized(702, 260))
        {
            new Panel { Radius = Radii.Panel },
            parent,
            none,
            new MatchRewards
            {
                RewardsParent = parent,
                RewardSpawn = row,
                NoRewards = none,
                NoRewardsText = message,
                WatchAdButton = watch,
            },
        };
    }
}
