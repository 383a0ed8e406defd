/*
 * Builds the popup for a lost connection and the two rows that show what was checked. Make leaves
 * picture, title and description empty, for OfflineErrorPopup fills them when it wakes and as
 * answers change. Rows joins two CheckedRow components with a ServiceRows, which follows the
 * current Contact by itself, so the popup needs no link to them.
 */
namespace Game.Popups;

internal static class ConnectionLook
{
    private const float RowHeight = 96;

    [Template("Prefabs/Popups/OfflineError")]
    public static SceneObject Make()
    {
        var (art, title, description) = (new Picture { Fit = PictureFit.Cover }, new Text(), new Text());
        // The quiet button gets no label here: Wake picks it, and hides the button while nothing
        // can be played alone.
        var (alone, again) = (Buttons.Quiet(), Buttons.Primary("button_try_again"));
        return new PopupBuilder()
            .Close()
            .Art(art, 236)
            .Title(title)
            .Body(description)
            .Add(Rows(), gap: 28)
            .Buttons(alone, again)
            .Build(new OfflineErrorPopup
            {
                Art = art,
                Title = title,
                Description = description,
                ContinueButton = alone,
                TryAgainButton = again,
            });
    }

    public static SceneObject Rows()
    {
        var (address, secrets) = (Row("Address", "globe-simple-bold"), Row("Secrets", "key-bold"));
        return new SceneObject("ServiceRows", Box.Sized(PopupBuilder.TextWidth, 2 * RowHeight + 12))
        {
            new Column { Spacing = 12 },
            address.Object,
            secrets.Object,
            new ServiceRows { Address = address, Secrets = secrets },
        };
    }

    private static CheckedRow Row(string name, string sign)
    {
        // Disc and Waiting share a middle, so changing between them doesn't jump: across 504 + 22
        // = 500 + 26 = 526, down 26 + 22 = 22 + 26 = 48.
        var row = new CheckedRow
        {
            Ground = new Panel { Radius = Radii.Panel },
            Name = new Text { Font = Fonts.Subheading with { Size = 27 }, Align = Align.Left, ShrinkTo = 0.6f },
            Note = new Text { Font = Fonts.Label, Align = Align.Left, ShrinkTo = 0.7f },
            Disc = new Ellipse(),
            Sign = new Picture { Tint = SKColors.White },
            Waiting = new SceneObject("Waiting", Box.At(500, 22, 52, 52)) { new Blossom { Centre = SKColors.White }, new Spinner() },
        };
        // The object needs no variable: adding the row to it is what lets Rows reach it as
        // row.Object.
        _ = new SceneObject(name, Box.Sized(PopupBuilder.TextWidth, RowHeight))
        {
            row.Ground,
            new SceneObject("Thing", Box.At(18, 18, 60, 60)) { new Ellipse { Fill = SKColors.White }, House.Picture("signs/" + sign, Box.Sized(34, 34)) },
            new SceneObject("Name", Box.At(94, 14, 396, 40)) { row.Name },
            new SceneObject("Note", Box.At(94, 48, 396, 32)) { row.Note },
            new SceneObject("Result", Box.At(504, 26, 44, 44)) { row.Disc, new SceneObject("Sign", Box.Sized(26, 26)) { row.Sign } },
            row.Waiting,
            row,
        };
        return row;
    }
}
