namespace Game.Social;

internal static class AddFriendsLook
{
    [Template("Prefabs/Popups/AddFriend")]
    public static SceneObject Make()
    {
        var (name, tag, result) = (Field(limit: 40), Field(limit: 8), Result());
        tag.Padding = new Edges(52, 0, 16, 0);
        var search = Buttons.Primary("friends_search");
        (search.Icon, search.IconSize) = ("signs/magnifying-glass-bold", 34);
        var fields = new SceneObject("Fields", Box.Sized(576, 122))
        {
            House.Label("friends_search_name", Box.At(12, 0, 340, 32), Fonts.Label, Align.Left),
            House.Label("friends_search_number", Box.At(388, 0, 188, 32), Fonts.Label, Align.Left),
            new SceneObject("NameField", Box.At(0, 34, 362, 88)) { name },
            new SceneObject("NumberField", Box.At(376, 34, 200, 88)) { tag },
            new SceneObject("Hash", Box.At(396, 34, 30, 88))
            {
                new Text { Content = "#", Font = Fonts.Heading, Colour = Colours.TextSoft },
            },
        };
        SceneObject[] faces = [Face("mouse-face", new(130, 114), 84), Face("bear", new(298, 88), 112), Face("penguin", new(486, 110), 84)];
        return new PopupBuilder(up: 40).Close()
            .Art("own/head-find-friend", 196, faces)
            .Title("friends_find").Body("friends_search_desc")
            .Add(fields, gap: 22)
            .Add(new SceneObject("Search", Box.Sized(340, 88)) { search }, gap: 28)
            .Add(result, gap: 44)
            .Build(new AddFriendsPopup
            {
                NameField = name.Field,
                TagField = tag.Field,
                SearchButton = search,
                Result = result.Get<FriendRequestAddItem>()!,
            });
    }

    [Template("Cards/FriendRequest")]
    public static SceneObject Request()
    {
        var (portrait, name) = (new Portrait(), new Text { Font = Fonts.Subheading, Align = Align.Left });
        var (stats, reject, accept) = (Buttons.Quiet(), Buttons.Quiet(), Buttons.Gold());
        var row = PersonRow("FriendRequest", portrait, name, stats);
        row.Add([Round("Reject", reject, "x-bold", 404), Round("Accept", accept, "check-bold", 494)]);
        row.Add(new FriendRequestTileItem
        {
            Portrait = portrait,
            Name = name,
            StatsButton = stats,
            RejectButton = reject,
            AcceptButton = accept,
        });
        return row;
    }

    private static SceneObject PersonRow(string row, Portrait portrait, Text name, Button stats) => new(row, Box.Sized(576, 116))
    {
        new Panel { Fill = Colours.Cream, Radius = Radii.MatchCard },
        new SceneObject("Portrait", Box.At(14, 20, 76, 76)) { portrait },
        new SceneObject("Name", Box.At(102, 30, 204, 56)) { name },
        Round("Statistics", stats, "chart-bar-fill", 312),
    };

    private static SceneObject Round(string name, Button button, string sign, float x) =>
        new(name, Box.At(x, 22, 66, 66)) { button, House.Picture("signs/" + sign, Box.Sized(34, 34)) };

    private static InputField Field(int limit) =>
        new()
        {
            Font = Fonts.Heading,
            Back = PeopleColours.Field,
            Radius = Radii.MatchCard,
            Field = { Limit = limit, PassesEscape = true },
        };

    private static SceneObject Face(string animal, SKPoint middle, float size) =>
        new("Face", Box.Around(middle, size)) { new Portrait { Name = animal, Ring = size < 100 ? 4 : 0 } };

    private static SceneObject Result()
    {
        var (portrait, name) = (new Portrait(), new Text { Font = Fonts.Subheading, Align = Align.Left, Marks = true, ShrinkTo = 0.7f });
        var stats = new Button { Kind = ButtonKind.Quiet };
        var add = new Button { Kind = ButtonKind.Primary, Font = Fonts.Subheading, Text = { Key = "friends_add", ShrinkTo = 0.7f } };
        var row = PersonRow("Found", portrait, name, stats);
        row.Add(new SceneObject("Add", Box.At(392, 21, 168, 68)) { add });
        row.Add(new FriendRequestAddItem { Portrait = portrait, Name = name, StatsButton = stats, AddButton = add });
        return row;
    }
}
