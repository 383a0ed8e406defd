/*
 * Builds the scene for the daily gift popup: a picture with title and subtitle, five day cards in
 * two rows, and the claim and video buttons. Make creates the cards through Day and hands the same
 * card, button and banner instances both to the layout and to DailyRewardPopup, which later fills,
 * shows or hides them.
 */
namespace Game.Rewards;

internal static class DailyRewardLook
{
    private const float Narrow = 188;
    private const float High = 224;
    private const float Gap = 14;

    [Template("Prefabs/Popups/DailyRewardPopup")]
    public static SceneObject Make()
    {
        // Columns are 188 + 14 = 202 apart and rows 224 + 20 = 244. The fifth card, i = 4, starts
        // at 202, 244 and is 2 * 188 + 14 = 390 wide, so it fills the second row up to 592, the
        // width of the "Days" object below.
        var days = Enumerable.Range(0, DailyRewardTable.Days)
            .Select(i => Day(
                Box.At(i % 3 * (Narrow + Gap), i / 3 * (High + Gap + 6), i == 4 ? 2 * Narrow + Gap : Narrow, High),
                i == 4 ? 118 : 100))
            .ToList();
        var streak = new Chip
        {
            Kind = new(Colours.Purple, SKColors.White),
            Font = Fonts.Subheading,
            Icon = "objects/fire",
            IconSize = 36,
            Border = 4,
        };
        // The banner sits on the last card, where the popup shows it in place of the day's name
        // once the streak has passed five days.
        days[^1].Object.Add(streak.Fitted("Streak", Box.Sized(0, 50, 0, 96)));
        var (claim, doubling) = (Buttons.Primary("button_claim"), Buttons.Video("daily_reward_double"));
        return new PopupBuilder()
            .Art("own/head-daily-reward", 220,
            [
                new SceneObject("Title", Box.At(24, 18, 568, 72))
                {
                    new Text { Key = "daily_reward_title", Font = Fonts.Title, ShrinkTo = 0.7f },
                },
                House.Label("daily_reward_subtitle", Box.At(24, 86, 568, 36), Fonts.Label with { Size = 26 }),
            ])
            .Add(new SceneObject("Days", Box.Sized(592, 2 * High + Gap + 6)) { days.Select(day => day.Object) }, gap: 24)
            .Button(claim, "Claim", 380)
            .Add(new SceneObject("Double", Box.Sized(380, 78)) { doubling }, gap: 32)
            .Build(new DailyRewardPopup
            {
                DayItems = days,
                ClaimButton = claim,
                DoubleRewardButton = doubling,
                PostDayFiveBanner = streak,
            });
    }

    /// <summary>
    /// The prize size is separate from the box, since the wide last card shows a larger prize, 118
    /// instead of 100.
    /// </summary>
    private static DailyRewardPopupDayItem Day(Box box, float prizeSize)
    {
        var amount = new Text { Font = Fonts.Subheading, ShrinkTo = 0.7f };
        var card = new DayCard
        {
            Name = new Text { Font = Fonts.Name with { Size = 26 } },
            Amount = amount,
            AmountHolder = new SceneObject("Amount", Box.Sized(92, 42, 0, -78)) { new Panel { Radius = Radii.Pill }, amount },
            Tick = ClaimLook.Tick(Box.Sized(44, 44, 44, -78), Colours.Unfilled),
        };
        // The ring reaches 7 beyond the card on each side and its radius grows by the same 7,
        // which keeps its corners parallel to the inner ones.
        var day = new DailyRewardPopupDayItem
        {
            Card = card,
            TodayState = new SceneObject("Today")
            {
                new SceneObject("Light") { new Mask { Radius = Radii.MatchCard }, PrizeClips.TurningRays(Box.Sized(480, 480)) },
                new SceneObject("Ring", Box.Inset(-7, -7, -7, -7))
                {
                    new Panel { Fill = SKColors.Transparent, Radius = Radii.MatchCard + 7, Border = Colours.Claimable, BorderWidth = 8 },
                },
            },
            DoubleRewardState = new SceneObject("Doubled", Box.At(box.ExtraSize.X - 58, -26, 78, 78))
            {
                new Blossom { Colour = Colours.FireOrange, Border = SKColors.White, BorderWidth = 3 },
                new SceneObject("Times") { new Text { Content = "×2", Font = Fonts.Subheading, Colour = SKColors.White } },
            }.Playing(PrizeClips.Pop),
            Hop = new ClipPlayer(PrizeClips.Hop),
            Burst = new CurrencyBurstAnimator(),
        };
        // The day is added to its own object here, and Make relies on that when it reads
        // day.Object for the layout and the banner.
        _ = new SceneObject("Day", box)
        {
            card.Face,
            day.TodayState,
            new SceneObject("Name", Box.Sized(170, 36, 0, 80)) { card.Name },
            new SceneObject("Prize", Box.Sized(prizeSize, prizeSize, 0, 4)) { card.Prize, day.Hop },
            card.AmountHolder,
            card.Tick,
            day.DoubleRewardState,
            day.Burst,
            day,
        };
        return day;
    }
}
