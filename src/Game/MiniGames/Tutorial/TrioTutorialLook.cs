/*
 * Builds the object tree of the lessons and wires its parts together. The message, hand and
 * overlay are made first, because each is needed twice: as a component in the tree and as a
 * reference in the controller. The controller also gets the boosters, balances and menu, which
 * belong to the caller.
 */
using BoardEngine;
using Game.Tutorial;

namespace RuruVeze;

/// <summary>The dim, the guide and the hand of the first levels.</summary>
internal static class TrioTutorialLook
{
    public static SceneObject Make(SceneObject boosters, SceneObject balances, SceneObject menu)
    {
        var dim = new SceneObject("Dim")
        {
            new Layer { Level = Constants.TutorialDimLayerId, TakesInput = false },
            new Panel { Fill = Colours.Dim },
        };
        // Starts invisible; ToggleOverlay fades it in.
        dim.Opacity = 0;
        var go = Buttons.Primary("button_continue");
        // The message shows and hides this wrapper, while the controller gets the button inside
        // it. It stays inactive until a message asks for it.
        var button = new SceneObject("Continue", Box.Sized(300, 84, 106)) { go };
        (button.Tag, button.Active) = (TutorialTerms.TAG_AREA_TILE_CORE_CONTINUE_BUTTON, false);
        var message = new RuruVezeTutorialMessage { Chat = GuideLook.Chat(Stage.Height / 2), ContinueButton = button };
        var hand = new RuruVezeTutorialHand { Hand = GuideLook.Hand() };
        var overlay = new RuruVezeTutorialOverlay { Dim = dim, Hand = hand };
        return new SceneObject("Lesson")
        {
            new Layer { Level = Levels.Guide + 1 },
            dim,
            new SceneObject("Message") { message.Chat.Object, button, message },
            hand.Hand.Object,
            hand,
            overlay,
            new RuruVezeTutorialController
            {
                TutorialLevelConfigs = TrioLessons.All,
                Overlay = overlay,
                Message = message,
                ContinueButton = go,
                Boosters = boosters,
                CurrencyBar = balances,
                MenuButton = menu,
            },
        };
    }
}
