/*
 * Builds the scene objects of the home screen's header and joins their components. Make creates
 * the level text, the prize picture and the button area itself, because more than one part needs
 * the same instance: Profile places the text on the portrait, while Experience gives it to the
 * bar. Once both helpers have returned, their finished objects supply what HeaderContainerScript
 * requires.
 */
using Default;
using Game.Economy;
using Game.Social;

namespace Game.Home;

internal static class HeaderLook
{
    public const string ExperienceTag = "areaHomeXP";

    /// <summary>
    /// Worked out at each read, but Profile copies it once into the portrait's tag, so a header
    /// that is already built keeps the tag it got.
    /// </summary>
    public static string PortraitTag =>
        GameData.Instance.UseProgressionRoad() ? TutorialTerms.TAG_AREA_PROGRESSION_MIGRATION_AVATAR : "areaHomeAvatar";

    /// <summary>
    /// The road decides who fills the prize picture. With it, NextLevelPrize does, and EquippedTile
    /// stays null; without it, HeaderContainerScript shows the player's tile there and lets the
    /// button open the tiles hub.
    /// </summary>
    public static SceneObject Make(bool withRoad)
    {
        var level = new Text { Font = Fonts.Name, Colour = SKColors.White };
        var (profile, menu) = Profile(level);
        var (prize, button) = (new Picture { TakesHits = false }, new ButtonArea());
        var experience = Experience(level, prize, button);
        if (withRoad)
        {
            // Experience has already added the bar, which is why the lookup can't come back null
            // here.
            experience.Add(new NextLevelPrize { Picture = prize, Bar = experience.Get<ExperienceBar>()! });
            experience.Add(new ProgressionRoadButton { Button = button });
        }

        var shards = Sparks.Of(RewardPictures.NameOf(EventCurrencies.Shard));
        var balances = CurrencyBarLook.Make();
        return new SceneObject("Header")
        {
            experience,
            profile,
            new SceneObject("Shards", Box.At(58, 58, 40, 40)) { shards },
            balances,
            menu.Object,
            new HeaderContainerScript
            {
                CurrencyBar = balances.Get<TopCurrencyBar>()!,
                ExperienceBar = experience.Get<ExperienceBar>()!,
                ProfilePanel = profile,
                ShardParticles = shards,
                EquippedTile = withRoad ? null : prize,
                LevelButton = button,
            },
        };
    }

    private static (SceneObject Panel, ProfileDropDown Menu) Profile(Text level)
    {
        var avatar = new Avatar { IsMine = true, Ring = 6, Shadow = Shadows.Toast };
        var portrait = new SceneObject("Portrait", Box.At(14, 14, 128, 128)) { avatar, new ProgressionAvatar { Avatar = avatar } };
        portrait.Tag = PortraitTag;
        // One instance goes both into the panel and to the menu's look. It starts switched off,
        // one level above the profile menu.
        var lifted = new Layer { Level = Levels.ProfileMenu + 1, Enabled = false };
        var menu = ProfileMenuLook.Make(avatar, lifted);
        var panel = new SceneObject("Profile", Box.At(0, 0, 156, 156))
        {
            lifted,
            new OwnPortraitButton { Menu = menu },
            portrait,
            new SceneObject("Level", Box.At(96, 92, 54, 54))
            {
                new Blossom { Border = SKColors.White, BorderWidth = 4 },
                new SceneObject("Number", Box.Inset(6, 2, 6, 0)) { level },
            },
            AlertBadge.Make(BadgeType.TilesHub, Box.At(12, 12, 32, 32)),
        };
        panel.Tag = TutorialTerms.TAG_AREA_HOME_PROFILE;
        return (panel, menu);
    }

    /// <summary>
    /// The prize sticks out of the bar: it ends at 521 + 54 = 575, 13 beyond the width of 562, and
    /// begins 13 above the top.
    /// </summary>
    private static SceneObject Experience(Text level, Picture prize, ButtonArea button)
    {
        var bar = new Bar();
        var sparks = Sparks.Of("own/xp");
        var layer = new Layer();
        var made = new SceneObject("LevelBar", Box.At(164, 92, 562, 36))
        {
            layer,
            bar,
            button,
            new SceneObject("Sparks", Box.Inset(40, 10, 40, 10)) { sparks },
            new SceneObject("Prize", Box.At(521, -13, 54, 54)) { prize },
            new ExperienceBar { Canvas = layer, Bar = bar, LevelText = level, Particles = sparks },
        };
        made.Tag = ExperienceTag;
        return made;
    }
}
