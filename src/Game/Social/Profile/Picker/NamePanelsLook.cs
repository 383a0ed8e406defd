namespace Game.Social;

/// <summary>The two ways to a name: the field and the wheels.</summary>
internal static class NamePanelsLook
{
    private const int RowsOfAWheel = 9;

    private static readonly SKColor Shade = PeopleColours.FieldShade;
    private static readonly SKColor WrongRing = SKColor.Parse("#D2460C");
    private static readonly SKColor WrongText = SKColor.Parse("#B93A08");

    public static TypedNamePanel Typing()
    {
        var (place, note) = (SKRect.Create(40, 36, 560, 104), SKRect.Create(40, 154, 560, 40));
        var field = new InputField
        {
            Font = Fonts.Points,
            Back = PeopleColours.SunkField,
            Radius = Radii.Panel,
            Padding = new Edges(24, 0, 96, 0),
        };
        var panel = new TypedNamePanel
        {
            Input = field.Field,
            EditNameButton = Buttons.Sign("pencil-simple-fill"),
            OkButton = Buttons.Sign("check-bold"),
            Rule = new SceneObject("Rule", At(note)) { new Text { Key = "profile_name_rule", Colour = Colours.TextSoft } },
            InvalidName = new SceneObject("NameMissing")
            {
                new SceneObject("Ring", At(place))
                {
                    new Panel { Fill = SKColors.Transparent, Radius = Radii.Panel, Border = WrongRing, BorderWidth = 4, TakesHits = false },
                },
                new SceneObject("Words", At(note)) { new Text { Key = "profile_name_missing", Colour = WrongText } },
            },
            UseButton = Buttons.Primary("profile_use_name"),
            PickRandomNameButton = Buttons.Quiet("profile_spin_name"),
        };
        _ = new SceneObject("Typing", Box.Sized(PopupBuilder.Width, 504))
        {
            new SceneObject("NameField", At(place)) { field },
            new SceneObject("Pencil", Box.At(518, 54, 64, 64)) { panel.EditNameButton },
            new SceneObject("Done", Box.At(518, 54, 64, 64)) { panel.OkButton },
            panel.Rule,
            panel.InvalidName,
            PickerLook.Answers(222, panel.UseButton, "SpinAName", panel.PickRandomNameButton, "arrows-clockwise-bold"),
            panel,
        };
        return panel;

        static Box At(SKRect rect) => Box.At(rect.Left, rect.Top, rect.Width, rect.Height);
    }

    public static RandomNamePanel Wheels()
    {
        var panel = new RandomNamePanel
        {
            Left = Wheel("LeftWheel", 32, seconds: 1.6f),
            Right = Wheel("RightWheel", 328, seconds: 1.9f),
            UseButton = Buttons.Primary("profile_use_name"),
            PickYourNameButton = Buttons.Quiet("profile_type_name"),
        };
        _ = new SceneObject("Wheels", Box.Sized(PopupBuilder.Width, 640))
        {
            Drum(32),
            Drum(328),
            new SceneObject("Band", Box.At(18, 88, 604, 82))
            {
                new Panel { Fill = Colours.OwnRow, Radius = Radii.Pill, Border = Colours.Claimable, BorderWidth = 4 },
            },
            new SceneObject("LeftBlossom", Box.At(34, 113, 32, 32)) { panel.Left.Indicator },
            new SceneObject("RightBlossom", Box.At(574, 113, 32, 32)) { panel.Right.Indicator },
            panel.Left.Section.Object,
            panel.Right.Section.Object,
            new SceneObject("SpinLeft", Box.At(72, 250, 200, 66)) { panel.Left.Section.RerollButton },
            new SceneObject("SpinRight", Box.At(368, 250, 200, 66)) { panel.Right.Section.RerollButton },
            PickerLook.Answers(358, panel.UseButton, "TypeMyOwn", panel.PickYourNameButton, "pencil-simple-fill"),
            panel,
        };
        return panel;
    }

    private static SceneObject Drum(float x) => new("Drum", Box.At(x, 24, 280, 210))
    {
        new Panel { Fill = Fill.Down((0, Shade), (0.3f, Colours.Page), (0.7f, Colours.Page), (1, Shade)), Radius = Radii.MatchCard },
    };

    private static RandomNamePanel.NameWheel Wheel(string name, float x, float seconds)
    {
        var spin = Buttons.Quiet("profile_spin");
        (spin.Icon, spin.IconSize, spin.IconGap, spin.Font, spin.Sound) = ("signs/arrows-clockwise-bold", 30, 10, Fonts.Subheading, "");
        var section = new NameGeneratorSection
        {
            NameItems = [.. Enumerable.Range(0, RowsOfAWheel).Select(_ => Word())],
            RerollButton = spin,
            TimeToSpin = seconds,
        };
        _ = new SceneObject(name, Box.At(x, 24, 280, 210))
        {
            new Mask { Radius = Radii.MatchCard },
            section,
            section.NameItems.Select(item => item.Object),
        };
        return new(section, new Blossom { Border = SKColors.White, BorderWidth = 3 });
    }

    private static NameGeneratorItem Word()
    {
        var item = new NameGeneratorItem { Text = new Text { Font = Fonts.Points, ShrinkTo = 0.5f } };
        _ = new SceneObject("Word", Box.Sized(206, NameGeneratorSection.NAME_ITEM_HEIGHT)) { item.Text, item };
        return item;
    }
}
