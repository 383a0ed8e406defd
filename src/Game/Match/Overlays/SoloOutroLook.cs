/*
 * Builds the two results screens for matches without an opponent, singleplayer and leaderboard.
 * Both begin with a new Parts, whose constructor creates the shared pieces and their timed steps.
 * The factory hands these to its screen component, and Parts.Screen joins everything into one
 * tree. The leaderboard adds a panel for the standing and one more step for it.
 */
namespace Game.Match.Overlays;

/// <summary>The results of matches without an opponent.</summary>
internal static class SoloOutroLook
{
    [Template(OverlayNames.Folder + OverlayNames.SingleplayerOutro)]
    public static SceneObject Make()
    {
        var parts = new Parts();
        // Shifts the player within the space that the leaderboard needs for its Standing panel.
        // PlayerResult.ShowFeats adds to this value, so with a feat it becomes -70 + 26 = -44.
        parts.Player.Box.Y = -70;
        return parts.Screen([], new NewOutroScreenSingleplayer
        {
            Title = parts.Title,
            Ground = parts.Ground,
            Player = parts.Player,
            RewardStrip = parts.Rewards,
            NoRewards = parts.NoRewards,
            HomeButton = parts.Home,
            ReviewGameButton = parts.Board,
            Steps = parts.Steps,
        });
    }

    [Template(OverlayNames.Folder + OverlayNames.LeaderboardOutro)]
    public static SceneObject MakeLeaderboard()
    {
        var parts = new Parts();
        var (title, standing) = (new Text { Font = Fonts.Heading }, new Text { Font = Fonts.BigNumber });
        var clips = new ClipPlayer(OutroClips.Panel);
        // Ends at 598 + 188 = 786, which leaves 18 to the rewards at 804.
        var panel = new SceneObject("Standing", Box.At(24, 598, 702, 188))
        {
            new Panel { Radius = Radii.Panel },
            new SceneObject("Title", Box.At(26, 18, 650, 44)) { title },
            new SceneObject("Points", Box.At(26, 64, 650, 110)) { standing },
            clips,
        };
        // The panel's step is appended last, but its 1.1 lies between the feats at 1 and the
        // rewards at 1.3.
        return parts.Screen([panel], new NewOutroScreenLeaderboards
        {
            Title = parts.Title,
            Ground = parts.Ground,
            Player = parts.Player,
            RewardStrip = parts.Rewards,
            NoRewards = parts.NoRewards,
            HomeButton = parts.Home,
            ReviewGameButton = parts.Board,
            StandingTitle = title,
            Standing = standing,
            Steps = [.. parts.Steps, new(clips, OutroClips.Panel, 1.1f)],
        });
    }

    private sealed class Parts
    {
        private readonly SceneObject[] places;

        public Parts()
        {
            (var ground, Ground, var groundClips) = OutroLook.Ground(raysY: 360);
            (var headline, Title, var headlineClips) = OutroLook.Headline();
            (Player, var playerSteps) = PlayerResultLook.Make("Player", Align.Centre);
            (var rewards, Rewards, var rewardsClips) = OutroLook.Rewards();
            (NoRewards, var reasonClips) = OutroLook.NoRewards();
            (var buttons, var buttonsClips) = OutroLook.Buttons(("OutroHome", Home), ("OutroBoard", Board));
            // Has to follow Buttons, which puts Home into an object. Home itself exists before
            // that, because property initialisers run ahead of the constructor's body.
            Home.Object.Tag = TutorialTerms.TAG_AREA_OUTRO_HOME_BUTTON;
            // Rewards and NoRewards both go in, at the same corner and with steps at the same 1.3;
            // the strip hides the Rewards object if there are none.
            places = [ground, headline, Player.Object, rewards, NoRewards.Object, buttons];
            Steps =
            [
                new(groundClips, OutroClips.Ground),
                new(headlineClips, OutroClips.Headline, 0.45f),
                .. playerSteps,
                new(rewardsClips, OutroClips.Rewards, 1.3f),
                new(reasonClips, OutroClips.Panel, 1.3f),
                new(buttonsClips, OutroClips.Buttons, 1.9f),
            ];
        }

        public OutroGround Ground { get; }

        public Text Title { get; }

        public PlayerResult Player { get; }

        public OutroScreenRewardStrip Rewards { get; }

        public MatchRewards NoRewards { get; }

        public Button Home { get; } = OutroLook.Large("match_home", "signs/house-fill");

        public Button Board { get; } = OutroLook.Board();

        public IReadOnlyList<DelayedAnimation> Steps { get; }

        /// <summary>
        /// The screen component goes in after the parts it refers to. One Parts serves one screen,
        /// as its objects become part of that tree.
        /// </summary>
        public SceneObject Screen(SceneObject[] more, NewOutroScreenBase screen) => new("Outro") { places, more, screen };
    }
}
