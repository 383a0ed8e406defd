/*
 * Lays out the page where a new player picks a language, and hands its meadow, selector and button
 * to the controller that runs it.
 */
namespace Game.Start;

internal static class FirstLanguageLook
{
    [Template(SceneNames.Folder + SceneNames.FirstLanguageSelect)]
    public static SceneObject Make()
    {
        var meadow = MeadowLook.Make("", isAwake: true, lift: 4);
        // With onlyChangeGui the arrows switch just the texts; the words are loaded once, after
        // Done.
        var selector = LanguageSelectorLook.Make(Box.At(24, 976, 702, 144), onlyChangeGui: true);
        var done = Buttons.Primary("first_language_done").Large();
        selector.Object.Add(new Panel { Radius = Radii.Pill, Shadow = Shadows.Card });
        return new SceneObject(SceneNames.FirstLanguageSelect)
        {
            meadow.Object,
            House.Label("first_language_title", Box.At(24, 40, 702, 80), Fonts.Title),
            selector.Object,
            new SceneObject("Done", Box.At(165, 1158, 420, 104)) { done },
            new FirstLanguageSelectController { Meadow = meadow, Selector = selector, Done = done },
        };
    }
}
