/*
 * Builds the row of booster buttons and joins it to its behaviour. Make gives each booster type a
 * button, hands them to one BoostersView, and gives that same view to the BoostersController
 * beside it. The private Button method sets up both the visible parts and the BoosterButton that
 * later changes them.
 */
namespace RuruVeze;

/// <summary>Three buttons on the mat, below the rack.</summary>
internal static class BoostersLook
{
    public static SceneObject Make()
    {
        // The last argument becomes the button's ExecuteTime, which Initialize copies to the
        // model: after an undo the next booster is refused for 0.3 seconds, after a match for 0.8.
        var buttons = new Dictionary<BoosterType, BoosterButton>
        {
            [BoosterType.Undo] = Button("Undo", "own/trio-undo", "trio_undo", TutorialTerms.TAG_AREA_TILE_CORE_BOOSTER_UNDO, 0.3f),
            [BoosterType.Shuffle] = Button(
                "Shuffle", "own/trio-shuffle", "trio_shuffle", TutorialTerms.TAG_AREA_TILE_CORE_BOOSTER_SHUFFLE, 0.6f),
            [BoosterType.Match] = Button("Match", "own/trio-match", "trio_match", TutorialTerms.TAG_AREA_TILE_CORE_BOOSTER_MATCH, 0.8f),
        };
        var view = new BoostersView { ButtonViews = buttons };
        // The width fits three buttons exactly: 3 * 225 + 2 * 13.5 = 702. Changing a button's
        // width or the spacing means changing this too.
        return new SceneObject("Boosters", Box.At(24, 1178, 702, 104))
        {
            new Row { Along = Place.Middle, Spacing = 13.5f },
            buttons.Values.Select(button => button.Object),
            view,
            new BoostersController { View = view },
        };
    }

    private static BoosterButton Button(string name, string picture, string term, string tag, float seconds)
    {
        var button = new Button { Radius = Radii.ActionButton, Shadow = Shadows.ButtonOnMat, Sound = "" };
        var label = new Text { Key = term, Font = Fonts.Subheading, ShrinkTo = 0.7f };
        var cost = new IconAmount(34) { Icon = "own/gem", Text = { Font = Fonts.Answer, Colour = SKColors.White } };
        var price = new SceneObject("Price", Box.Sized(84, 50)) { cost };
        var owned = new Badge { Kind = ChipKind.Owned, Font = Fonts.Name };
        // These are the same instances that are placed in the tree below, so what BoosterButton
        // changes is what is seen.
        var behaviour = new BoosterButton
        {
            ExecuteTime = seconds,
            Button = button,
            Label = label,
            CostText = cost.Text,
            Price = price,
            Inventory = owned,
        };
        var made = new SceneObject(name, Box.Sized(225, 104))
        {
            new SceneObject("Face")
            {
                button,
                new SceneObject("Signs", Box.At(0, 8, 225, 54))
                {
                    new Row { Along = Place.Middle, Spacing = 12 },
                    House.Picture(picture, Box.Sized(54, 54)),
                    price,
                },
                new SceneObject("Name", Box.At(10, 60, 205, 36)) { label },
            },
            new SceneObject("Owned", Box.At(190, -8, 38, 38)) { owned },
            behaviour,
        };
        (made.Tag, made.Active) = (tag, false);
        // The object starts inactive and is shown only when BoosterButton.Initialize finds its
        // model enabled, so a type without settings stays hidden.
        return behaviour;
    }
}
