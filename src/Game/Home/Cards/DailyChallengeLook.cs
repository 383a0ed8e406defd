/*
 * Builds the card of the day's challenge: a face with all visible parts, wrapped in an object that
 * also carries a DailyChallengeItem. Face makes each part once, places it and hands it to a
 * DailyChallengeButton, which fills it later. Make then fetches that component from the face for
 * the item, so the face must contain one.
 */
using Game.Social;

namespace Game.Home;

internal static class DailyChallengeLook
{
    /// <summary>
    /// It fades to 0.45 at half-time and ends at the opacity it began with, so the loop closes
    /// without a jump.
    /// </summary>
    private static readonly Clip Flash = new("Flash", 1, loops: true) { ClipTrack.Opacity("", (0, 1), (0.5f, 0.45f), (1, 1)) };

    public static SceneObject Make()
    {
        var face = Face();
        return new SceneObject("DailyCard", CardLook.Size) { face, new DailyChallengeItem { Card = face.Get<DailyChallengeButton>()! } };
    }

    private static SceneObject Face()
    {
        var button = new Button { Radius = Radii.MatchCard, Side = 6, Shadow = Shadows.Card };
        var streak = new Text { Font = Fonts.Name, Marks = true, ShrinkTo = 0.7f };
        var timer = new Countdown(TimeBy.Local) { Text = new Text { Font = Fonts.Note } };
        var (action, flash) = (new Chip(), new ClipPlayer(Flash));
        // Both heads take the same place; the component keeps just one of them active.
        var (active, lost) = (Head("sun-with-face", Colours.DailyBand), Head("cloud-with-rain", Colours.LostBand));
        var tick = House.Tick(Box.At(110, 60, 32, 32));
        return new SceneObject("DailyChallenge")
        {
            button,
            active,
            lost,
            tick,
            new SceneObject("Streak", Box.At(14, 87, 154, 30)) { streak },
            new SceneObject("Time", Box.At(14, 111, 154, 30))
            {
                new Row { Along = Place.Middle, Spacing = 4 },
                House.Picture("signs/clock-bold", Box.Sized(20, 20)),
                new SceneObject("Left") { timer.Text, timer },
                flash,
            },
            new SceneObject("Chip", Box.At(8, 142, 166, 40)) { action },
            new DailyChallengeButton
            {
                Button = button,
                Streak = streak,
                Timer = timer,
                Action = action,
                ActiveObject = active,
                LostObject = lost,
                TickBadge = tick,
                TimeAnimation = flash,
            },
        };
    }

    /// <summary>
    /// The ellipse runs from -60 to 242, wider than the portrait and centred with it on 91; the
    /// mask rounds off what is seen of it.
    /// </summary>
    private static SceneObject Head(string picture, SKColor band) => new("Head")
    {
        new Mask { Radius = Radii.MatchCard },
        new SceneObject("Band", Box.At(-60, -80, 302, 140)) { new Ellipse { Fill = band } },
        new SceneObject("Portrait", Box.At(48, 7, 86, 86)) { new Portrait { Name = picture, Ring = 4 } },
    };
}
